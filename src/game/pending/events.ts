/** Events of features that aren't there yet. Whoever builds one takes its events along. */
export const events = [
  /** The daily battle pass has changed. */
  'TYWARMAK_RSH',
];
