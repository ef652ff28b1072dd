/*
 * Fills the level, the amount still to pay, the next level and the progress bar from the player's
 * VIP data.
 */
import { getInstance } from '../../../core/registry.ts';
import type { HBox } from '../../../engine/Box.ts';
import type { Node } from '../../../engine/Node.ts';
import type { BitmapFontUi } from '../../../ui/widgets/BitmapFontUi.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { VIP_EXP_PER_PRICE } from '../vipExp.ts';

type Numbers = 'level' | 'toPay' | 'next' | 'exp';
type HeaderNodes = Record<`x_${Numbers}Box`, HBox> &
  Record<`x_${Numbers}Fnt`, BitmapFontUi> &
  Record<'x_bar' | 'x_nextLine' | 'x_topLine', Node>;

const BAR = 340;

/** The player's VIP level and his way to the next, above the recharge and the VIP page. */
export function showVipHeader(nodes: HeaderNodes): void {
  const { vip, vipExp } = getInstance('UserDataModel');
  const next = getInstance('VipService').getVipNext(vip);
  // At the top level there is no next row, so the player's own experience is the goal: nothing is
  // left to pay and the bar is full.
  const needed = next?.exp ?? vipExp;
  const toPay = Math.ceil(Math.max(0, needed - vipExp) / VIP_EXP_PER_PRICE);
  nodes.x_levelFnt.rushFntHBox(nodes.x_levelBox, vip, FntCMD.VIP2);
  nodes.x_toPayFnt.rushFntHBox(nodes.x_toPayBox, `${toPay}y`, FntCMD.VIP1);
  nodes.x_nextFnt.rushFntHBox(nodes.x_nextBox, next?.lv ?? vip, FntCMD.VIP1);
  nodes.x_expFnt.rushFntHBox(nodes.x_expBox, `${vipExp}/${needed}`, FntCMD.PROP_WHITE);
  nodes.x_nextLine.visible = next !== undefined;
  nodes.x_topLine.visible = next === undefined;
  // With 250 of 1000 experience the bar is 85 wide and toPay is 75. A goal of 0 counts as full,
  // which avoids dividing by zero.
  nodes.x_bar.width = BAR * (needed ? Math.min(1, vipExp / needed) : 1);
  nodes.x_bar.visible = nodes.x_bar.width > 0;
}
