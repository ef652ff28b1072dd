/*
 * Wires the shop, award and help buttons that the league's two screens share, each to a handler
 * that opens its own window.
 */
import { getInstance, makeView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Node } from '../../../engine/Node.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { showRules } from '../../lead/showLead.ts';

const RANKED_SHOP = { type: 1, selectId: 3 };
/**
 * The texts' numbers in reading order; `as const` lets the compiler check every key built from
 * them, such as RANKMATCH_TX5.
 */
const RULES = [5, 6, 7, 8, 9, 10, 11, 12] as const;

/** The buttons that both screens of the league have. */
export function answerLeagueButtons(view: Record<'btnShop' | 'btnReward' | 'btnHelp', Node>): void {
  onTap(view.btnShop, () => getInstance('ViewControl').addPanel('ArenaShopControl', RANKED_SHOP));
  onTap(view.btnReward, () => getInstance('ViewControl').addSmallPanel(makeView('RankMatchAwardUi')));
  onTap(view.btnHelp, () => showRules(RULES.map((n) => T[`RANKMATCH_TX${n}`]).join('\n\n')));
}
