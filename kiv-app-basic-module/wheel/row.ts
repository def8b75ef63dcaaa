/** Height of a row of a wheel: room for a gloved thumb. */
export const ROW = 44;
