import { getInstance } from '../../core/registry.ts';
import { powerWords } from './powerWords.ts';

/**
 * A player's power in a list or on a card. The server's number for the player himself may lag behind, so he sees the
 * one of his top bar.
 */
export const shownPower = (userId: number | undefined, told: number): number =>
  userId === getInstance('UserDataModel').user_id ? getInstance('PowerUtil').getPlayerPower() : told;

/** `shownPower` in words, for the row of a player. */
export const shownPowerWords = ({ userId, fightNum }: { userId: number; fightNum: number }): string =>
  powerWords(shownPower(userId, fightNum));
