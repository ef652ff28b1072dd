import { TxtContents as T } from '../../core/texts.ts';
import type { Label } from '../../engine/Label.ts';
import type { Node } from '../../engine/Node.ts';
import type { AwardStrip } from './AwardStrip.ts';
import { type ClaimButtonNodes, showClaimButton } from './claimRow.ts';
import type { ClaimState } from './claimState.ts';
import type { Pass, PassRow, PassRowState } from './pass.ts';

export interface PassRowNodes extends ClaimButtonNodes {
  title: Label;
  common: AwardStrip;
  advanced: AwardStrip;
  commonMark: Node;
  advancedMark: Node;
  lock: Node;
}

/** What a cell needs to draw a row of any pass. */
export interface ShownPassRow<Row extends PassRow> {
  pass: Pass<Row>;
  row: Row;
  title: string;
  /** Leads to the purchase. */
  offer(): void;
  /** Says what is missing for a row that isn't reached. */
  unreached?: ((row: Row) => void) | undefined;
}

const buttonStates: Record<PassRowState, ClaimState> = {
  unreached: 'unreached',
  claimable: 'claimable',
  needsPass: 'unreached',
  finished: 'claimed',
};

/**
 * Draws a `passRow` and answers its button.
 *
 *     showPassRow(this.pass, { pass, row, title, offer });
 */
export function showPassRow<Row extends PassRow>(nodes: PassRowNodes, shown: ShownPassRow<Row>): void {
  const { pass, row, title, offer, unreached } = shown;
  const state = pass.stateOf(row);
  const claimed = pass.claimedOf(row);
  nodes.title.text = title;
  nodes.common.show(row.award);
  nodes.advanced.show(row.superAward);
  nodes.commonMark.visible = claimed.common;
  nodes.advancedMark.visible = claimed.advanced;
  nodes.lock.visible = !pass.rules.isBought() && !claimed.advanced;
  const go = state === 'needsPass' ? offer : undefined;
  const explain = state === 'unreached' && unreached ? () => unreached(row) : undefined;
  showClaimButton(nodes, { state: buttonStates[state], claim: () => pass.claim(row), go, explain });
  if (claimed.common && state !== 'unreached') nodes.button.label = T.ZAILINGYICI;
}
