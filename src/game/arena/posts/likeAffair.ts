import { getInstance } from '../../../core/registry.ts';
import type { Affair } from '../../task/assistant/affairs.ts';

const posts = () => getInstance('OfficePostService');

/** The holders whom the player can still like today, the highest first. */
const unliked = (): number[] =>
  [...posts().fightModelMap.values()].map(({ userId }) => userId).filter((id) => id > 0 && !posts().likeRefusal(id));

export const likeAffair: Affair = {
  steps: () => Math.min(unliked().length, posts().likesLeft),
  step: () => posts().zan(unliked()[0] ?? 0, false),
};
