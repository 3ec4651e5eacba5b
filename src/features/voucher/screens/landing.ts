// The catalogue's front pages, and credit and e-money paid with points.

export {}
