import { TxtContents as T } from '../../core/texts.ts';
import type { Image } from '../../engine/Image.ts';
import type { Label } from '../../engine/Label.ts';
import type { Node } from '../../engine/Node.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import type { HeadUi } from '../player/HeadUi.ts';
import { showContestant } from './bracket.ts';
import { MARK } from './facingTeams.ts';
import type { Side } from './TeamGrid.ts';

export interface DuelRecordNodes {
  leftHead: HeadUi;
  rightHead: HeadUi;
  leftName: Label;
  rightName: Label;
  leftMark: Image;
  rightMark: Image;
  leftBet: Node;
  rightBet: Node;
  title: Label;
  look: Node;
}

interface Duelist {
  /** Left out while the duelist isn't known. */
  name?: string;
  /** The path of his head. */
  head?: string;
  frameId?: number;
}

export interface DuelRecord {
  /** The round, or the group. */
  title: string;
  left: Duelist;
  right: Duelist;
  /** Left out while it isn't decided. */
  winner?: Side | undefined;
  /** On whom the player has bet. */
  bet?: Side | undefined;
  look?: (() => void) | undefined;
}

/**
 * Draws a `duelRecordRow` and answers its button.
 *
 *     showDuelRecord(this.duel, { title, left, right, winner, bet, look });
 */
export function showDuelRecord(nodes: DuelRecordNodes, { title, winner, bet, look, ...sides }: DuelRecord): void {
  for (const side of ['left', 'right'] as const) {
    showContestant(nodes[`${side}Head`], sides[side]);
    nodes[`${side}Name`].text = sides[side].name || T.XUWEIYIDAI;
    nodes[`${side}Mark`].visible = winner !== undefined;
    nodes[`${side}Mark`].skin = MARK[winner === side ? 'won' : 'lost'];
    nodes[`${side}Bet`].visible = bet === side;
  }
  nodes.title.text = title;
  nodes.look.visible = look !== undefined;
  onTap(nodes.look, look);
}
