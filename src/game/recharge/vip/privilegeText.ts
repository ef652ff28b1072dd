export interface PrivilegeText {
  before: string;
  marked: string;
  /** Of `marked`; "" in a text without a marked part. */
  color: string;
  after: string;
}

/** Reads "words{#00ff00|+10}words". */
export function privilegeText(text: string): PrivilegeText {
  const [, before = text, color = '', marked = '', after = ''] = /^(.*?)\{(.*?)\|(.*?)\}(.*)$/.exec(text) ?? [];
  return { before, marked, color, after };
}
