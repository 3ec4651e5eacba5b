const TOLERANCE = 3

/** Whether a piece that was let go at `offset` sits in its slot. */
export const isInSlot = (offset: number, slot: number) => Math.abs(offset - slot) <= TOLERANCE
