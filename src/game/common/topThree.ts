/*
 * Draws the first three places of a ranking: `showPodium` draws the podium, then the head, frame
 * and level of each place are set from the holder with the fitting rank.
 */
import { getInstance } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { family } from '../../engine/family.ts';
import type { Label } from '../../engine/Label.ts';
import { fillIn } from '../../ui/TipsControl.ts';
import type { HeadUi } from '../player/HeadUi.ts';
import { type PodiumView, type SeatHolder, showPodium } from './podium.ts';

type FaceNodes = Record<'head1' | 'head2' | 'head3', HeadUi> & Record<'level1' | 'level2' | 'level3', Label>;

interface Holder extends SeatHolder {
  frameId: number;
  userLv: number;
}

/** Fills the `topThree` of a scene. Places that nobody has stay empty. */
export function showTopThree(view: PodiumView & { faces: FaceNodes }, holders: readonly Holder[]): void {
  showPodium(view, holders);
  for (const [i, head] of family(view.faces, 'head').entries()) {
    // Ranks count from 1 and `i` from 0, so the second head looks for rank 2. If two holders share
    // a rank, the later one shows.
    const holder = holders.findLast(({ rank }) => rank === i + 1);
    const { fashion = 0, sexId = 1, frameId, userLv = 0 } = holder ?? {};
    head.visible = holder !== undefined;
    head.initHead(getInstance('LeadActorService').getHeadImage(fashion, sexId), frameId);
    family(view.faces, 'level')[i]!.text = holder ? fillIn(T.PLAYER_LEVEL, [userLv]) : '';
  }
}
