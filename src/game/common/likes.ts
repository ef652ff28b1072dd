import { getInstance } from '../../core/registry.ts';
import { TipsControl } from '../../ui/TipsControl.ts';

const tip = { given: 32, noneLeft: 33, oneself: 39 } as const;

export interface Likes {
  /** The players who were liked today. */
  liked: readonly number[];
  /** How many players may be liked in a day. */
  most: number;
}

/**
 * Whether the player may like somebody, before the request is sent. With `isTip` he is told why not.
 *
 *     if (mayLike(userId, { liked, most })) SocketControl.send(LIKE, { userId }, this.likeCall, this);
 */
export function mayLike(userId: number, likes: Likes, isTip = true): boolean {
  const refusal = refusalOf(userId, likes);
  if (refusal && isTip) TipsControl.showById(refusal);
  return userId !== 0 && !refusal;
}

function refusalOf(userId: number, { liked, most }: Likes): number | undefined {
  if (liked.includes(userId)) return tip.given;
  if (liked.length >= most) return tip.noneLeft;
  return userId === getInstance('UserDataModel').user_id ? tip.oneself : undefined;
}
