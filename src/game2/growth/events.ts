export const events = [
  /** A step of enlightenment was taken. */
  'WUDAOUPLVSUCCESS',
  /** One of its awards was claimed. */
  'WUDAODRAWSUCCESS',
];
