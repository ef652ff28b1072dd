export interface PrivilegeText {
  before: string;
  marked: string;
  /** The colour of `marked`; "" if the text has no marked part. */
  color: string;
  after: string;
}

/** Reads "words{#00ff00|+10}words.": what comes after the marked part ends with a sign that isn't shown. */
export function privilegeText(text: string): PrivilegeText {
  const [, before = text, color = '', marked = '', after = ''] = /^(.*?)\{(.*?)\|(.*?)\}(.*)$/.exec(text) ?? [];
  return { before, marked, color, after: after.slice(0, -1) };
}
