// One-time codes, passwords, deleting the account.
export {}
