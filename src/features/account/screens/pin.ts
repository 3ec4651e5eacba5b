// The loyalty PIN.
export {}
