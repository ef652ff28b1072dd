/** What a purchase is paid with. The server reads it in the data of the order. */
export const PayMode = {
  /** The channel's payment opens when the vouchers don't cover the price. */
  vouchersFirst: 0,
  vouchers: 1,
  channel: 2,
} as const;
export type PayMode = (typeof PayMode)[keyof typeof PayMode];
