// The motorcycles one has: lists, choosing one, deleting one.
export {}
