/** The texts of one namespace, in force until the server's own arrive. */
export interface BuiltInTable {
  readonly culture: 'zh-CN';
  /** Key (namespace, dot, name) to text; "{{name}}" in a text is filled by the look-up. */
  readonly texts: Readonly<Record<string, string>>;
}
