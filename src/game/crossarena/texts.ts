/**
 * Holds the name under which the cross-server shop is offered.
 */
export const texts = {
  KFSHOP: '跨服商店',
} as const;
