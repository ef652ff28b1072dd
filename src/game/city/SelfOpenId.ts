/** Features of the second package, as `type` of `systemOpenConfig` names them. */
export const SelfOpenId = {
  /** Totems and their battle pass. */
  TTZL: 289,
  EXCHARGE_STORE: 290,
  /** Awards for single payments. */
  DBCZ: 291,
} as const;
