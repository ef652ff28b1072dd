export const events = [
  /** A step of enlightenment was taken. */
  'WUDAOUPLVSUCCESS',
  /** An award of enlightenment was claimed. */
  'WUDAODRAWSUCCESS',
];
