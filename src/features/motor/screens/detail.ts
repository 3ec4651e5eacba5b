// One motorcycle: its page, QR code, grading, changes.
export {}
