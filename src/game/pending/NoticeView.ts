/** The notices that run along the top of the screen. */
export const NoticeView = {
  /** Shows a coloured line once. */
  refresh(_line: string): void {},
};
