// Written by scripts/pictures/build.mjs

/** The captcha's pictures, 300 by 150. The left edge of the piece, 50 wide, fits at `slot`. */
export const puzzles = [
  { background: 'puzzle', piece: 'puzzlePiece', slot: 172 },
  { background: 'puzzle-01', piece: 'puzzlePiece-01', slot: 118 },
  { background: 'puzzle-02', piece: 'puzzlePiece-02', slot: 206 },
  { background: 'puzzle-03', piece: 'puzzlePiece-03', slot: 143 },
] as const
