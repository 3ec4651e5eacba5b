// Adding a motorcycle: scanning, searching, forms, the result and its rewards.
export {}
