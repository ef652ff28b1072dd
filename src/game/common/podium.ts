import { digitalConversion } from '../../core/numberFormats.ts';
import { getInstance } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Image } from '../../engine/Image.ts';
import type { Label } from '../../engine/Label.ts';
import type { Node } from '../../engine/Node.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import type { UserUi } from '../lead/UserUi.ts';

export interface SeatNodes {
  vacant: Node;
  figure: UserUi;
  area: Node;
  name: Label;
  likeBox: Node;
  like: Image;
  likes: Label;
}

/** A view whose scene has a `podium`. */
export type PodiumView = Record<'seat1' | 'seat2' | 'seat3', SeatNodes>;

export interface SeatHolder {
  rank: number;
  name: string;
  sexId: number;
  fashion: number;
  mount?: number;
  mountHxStage?: number;
  mountSkinId?: number;
  title?: number;
  /** A tap on his figure. */
  look?(): void;
  /** Where players can be liked. */
  like?: { count: number; isGiven: boolean; give(): void };
}

/** What each figure shows, so that it isn't made anew when only the likes have changed. */
const shownLooks = new WeakMap<UserUi, string>();

/**
 * Seats the holders of the ranks 1 to 3. A seat that nobody has is vacant; before the server has told, it is empty.
 *
 *     showPodium(this, [{ rank, name, sexId, fashion, mount, title, look, like: { count, isGiven, give } }]);
 */
export function showPodium({ seat1, seat2, seat3 }: PodiumView, holders: readonly SeatHolder[] | undefined): void {
  for (const [i, seat] of [seat1, seat2, seat3].entries()) {
    showSeat(
      seat,
      holders?.findLast(({ rank }) => rank === i + 1),
    );
    if (holders) continue;
    seat.vacant.visible = false;
    seat.name.text = '';
  }
}

function showSeat(seat: SeatNodes, holder: SeatHolder | undefined): void {
  const like = holder?.like;
  seat.vacant.visible = !holder;
  seat.name.text = holder?.name ?? T.ARENA_LAB3;
  seat.likeBox.visible = like !== undefined;
  onTap(seat.area, holder?.look);
  if (holder) showFigure(seat.figure, holder);
  else seat.figure.clear();
  if (!like) return;
  seat.like.skin = `ArenaUi/Sheet/img_jjc_zan${like.isGiven ? 0 : 1}.png`;
  seat.like.mouseEnabled = !like.isGiven;
  seat.likes.text = digitalConversion(Math.max(like.count, 0), true);
  onTap(seat.like, like.give);
}

export type Looks = Pick<SeatHolder, 'sexId' | 'fashion' | 'mount' | 'mountHxStage' | 'mountSkinId' | 'title'> & {
  /** The path of a skeleton, for somebody who isn't a player. */
  action?: string | undefined;
};

/** The player as he looks now. */
export function ownLooks(): Required<Omit<Looks, 'action'>> {
  const { sexId, dressFashion: fashion } = getInstance('UserDataModel');
  const { mountId: mount = 0, mountHxStage = 0 } = getInstance('MountService').getMountRideId() ?? {};
  const mountSkinId = getInstance('MountSkinService').getNowWear();
  return { sexId, fashion, mount, mountHxStage, mountSkinId, title: getInstance('LeadingTitleService').getTitleId() };
}

/** A player's figure. It goes on moving while his looks stay the same. */
export function showFigure(figure: UserUi, holder: Looks): void {
  const { sexId, fashion, mount = 0, mountHxStage = 0, title = 0, mountSkinId = 0, action = '' } = holder;
  const looks = [sexId, fashion, mount, mountHxStage, title, mountSkinId, action].join();
  if (figure.user && shownLooks.get(figure) === looks) return;
  shownLooks.set(figure, looks);
  figure.setInfo(sexId, fashion, mount, mountHxStage, title, 1, 0, action, mountSkinId);
}
