/** Asks for all grabs on an offer at once, as far as the server gives them. */
export const wholePool = (scrambleInfoId: string) => ({
  condition: { scrambleInfoId },
  skipCount: 0,
  maxResultCount: 5000,
});
