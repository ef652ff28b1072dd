export const cardType = { ordinary: 1, supreme: 2 } as const;
export type CardType = (typeof cardType)[keyof typeof cardType];
export const cardTypes: readonly CardType[] = Object.values(cardType);

/** After so many days a card lapses, and what is paid counts towards it anew. */
export const CARD_DAYS = 30;

/** The settings with what each card brings once, when it becomes active. */
export const activationSettings: Record<CardType, string> = {
  1: 'ordinary_card_first_best_award',
  2: 'activity_card_first_best_award',
};
