const secrets =
  'wxcode|\\w*password|pwd|token|code|verifyCode|cardNumber|idCard|\\w*mobileN(?:o|umber)|baseImg|webSecret|sk';
const inQuery = new RegExp(`\\b(${secrets})=[^&\\s",]*`, 'gi');
const inJson = new RegExp(`("(?:${secrets})"\\s*:\\s*)(?:"(?:[^"\\\\]|\\\\.)*"?|[^\\s,}\\]]+)`, 'gi');

/** Empties the secrets of a text that is logged or reported: in the query of an address and in JSON. */
export const redact = (text: string) => text.replace(inQuery, '$1=').replace(inJson, '$1""');
