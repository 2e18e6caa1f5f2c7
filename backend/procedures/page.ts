/** The rows of one page, and how many the whole list has. */
export const pageOf = <Row>(rows: readonly Row[], offset: number, size = 50) => ({
  rows: rows.slice(offset, offset + size),
  total: rows.length,
});
