// Partner merchants: groups, one merchant, its code and receipts.

export {}
