import { getInstance } from '../../core/registry.ts';
import type { Affair } from '../task/assistant/affairs.ts';

const arena = () => getInstance('ArenaService');

/** Those of the ranking's first three whom the player can still like today. */
const unliked = (): number[] =>
  arena()
    .getRankData(true)
    .map(({ userId }) => userId)
    .filter((id) => id > 0 && id !== getInstance('UserDataModel').user_id && !arena().getIsTouchPlayer(id));

export const likeAffair: Affair = {
  told: () => ({ isKnown: arena().isRankTold, ask: () => arena().getRankMsg(1, true) }),
  steps: () => Math.min(unliked().length, arena().getAdmireLeft()),
  step: () => arena().playerAdmire(unliked()[0] ?? 0, false),
};
