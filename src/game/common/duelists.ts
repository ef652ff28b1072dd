/*
 * Draws two opponents side by side, and the two buttons with which the player bets on one of them.
 * Both functions run the same steps for left and right and find a node by putting the side before
 * its role, so the node names must follow that pattern. Nothing is remembered between calls: an
 * empty side is written over too, so the same nodes can show one duel after another.
 */
import { TxtContents as T } from '../../core/texts.ts';
import type { Button } from '../../engine/Button.ts';
import type { Image } from '../../engine/Image.ts';
import type { Label } from '../../engine/Label.ts';
import type { Node } from '../../engine/Node.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import { paintButton } from '../../ui/tools/paintButton.ts';
import type { UserUi } from '../lead/UserUi.ts';
import { MARK } from './facingTeams.ts';
import { type Looks, showFigure } from './podium.ts';
import { powerWords } from './powerWords.ts';
import type { Side } from './TeamGrid.ts';

/**
 * PerSide<'Name', Label> gives { leftName: Label; rightName: Label }.
 */
type PerSide<Role extends string, Is> = { [K in `${Side}${Role}`]: Is };

export type DuelistsNodes = PerSide<'Figure', UserUi> &
  PerSide<'Vacant', Node> &
  PerSide<'Name' | 'Detail' | 'Power', Label> &
  PerSide<'Mark', Image>;

interface Duelist extends Looks {
  name: string;
  /** Such as his level. */
  detail: string;
  power: number;
}

interface Duel {
  /** Left out: nobody yet. */
  left?: Duelist | undefined;
  right?: Duelist | undefined;
  winner?: Side | undefined;
}

const SIDES = ['left', 'right'] as const;

/**
 * Draws `duelists`.
 *
 *     showDuelists(this.duelists, { left, right, winner });
 *     showBets(this.duelists, { backed, isOpen, bet });
 */
export function showDuelists(nodes: DuelistsNodes, { winner, ...duel }: Duel): void {
  for (const side of SIDES) {
    const duelist = duel[side];
    nodes[`${side}Vacant`].visible = !duelist;
    nodes[`${side}Name`].text = duelist?.name ?? T.XUWEIYIDAI;
    nodes[`${side}Detail`].text = duelist?.detail ?? '';
    nodes[`${side}Power`].text = powerWords(duelist?.power ?? 0);
    nodes[`${side}Mark`].visible = winner !== undefined;
    // With 'left' as the winner, left gets the won mark and right the lost one. Without a winner
    // both get the lost mark, which the line above keeps hidden.
    nodes[`${side}Mark`].skin = MARK[winner === side ? 'won' : 'lost'];
    if (duelist) showFigure(nodes[`${side}Figure`], duelist);
    else nodes[`${side}Figure`].clear();
  }
}

interface Bets {
  /** On whom the player has bet. */
  backed?: Side | undefined;
  isOpen: boolean;
  bet(side: Side): void;
}

/** Draws the buttons of `duelists` that have `bets`. They also answer taps when bets are closed, and tell why. */
export function showBets(nodes: PerSide<'Bet', Button>, { backed, isOpen, bet }: Bets): void {
  for (const side of SIDES) {
    const button = nodes[`${side}Bet`];
    button.label = backed === side ? T.BET_PLACED : T.BET_ON;
    // After a bet on the left, left is green and right grey, even while bets are open. Yellow
    // needs open bets and no bet yet.
    paintButton(button, backed === side ? 'green' : isOpen && !backed ? 'yellow' : 'grey');
    onTap(button, () => bet(side));
  }
}
