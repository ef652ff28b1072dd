import { getInstance } from '../../../core/registry.ts';
import { refuse } from '../../common/refuse.ts';

const JOIN_FIRST = 152;

/** Whether the player has a guild. With `isTip` he reads that he has to join one first. */
export const isMember = (isTip = false): boolean =>
  getInstance('UserDataModel').association !== 0 || refuse(isTip, JOIN_FIRST);
