import { TxtContents as T } from '../../core/texts.ts';
import type { Button } from '../../engine/Button.ts';
import type { Label } from '../../engine/Label.ts';
import type { Node } from '../../engine/Node.ts';
import type { ABaseList, CellClass } from '../../ui/list/ABaseList.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import type { AwardStrip } from './AwardStrip.ts';
import type { Pass, PassRow } from './pass.ts';
import type { ShownPassRow } from './passRow.ts';

export interface PassPageNodes {
  title: Label;
  common: Label;
  advanced: Label;
  list: ABaseList;
  all: Button;
  box: Node;
  awards: AwardStrip;
  buy: Button;
}

export interface ShownPass<Row extends PassRow> {
  pass: Pass<Row>;
  /** The rows as they are listed. Left out: in the pass's order, and the list opens at the first claimable row. */
  rows?: readonly Row[];
  /** The index at which the list opens, if that isn't the first claimable row. */
  opensAt?(): number;
  cell: CellClass<ShownPassRow<Row>>;
  /** Over the column of the titles. */
  heading: string;
  titleOf(row: Row): string;
  /** What buying the advanced tier brings. */
  award: string;
  /** Leads to the purchase. */
  offer(): void;
  /** Whether one request can claim several rows. */
  claimsAll?: boolean;
  /** A tap on a row that isn't reached. */
  unreached?(row: Row): void;
  /** Whether something else stands in the offer's place after the purchase, so that the list doesn't grow into it. */
  keepsFoot?: boolean;
}

const LIST_BOTTOM = { alone: 220, aboveOffer: 340 } as const;

/**
 * Fills a `passPage`. It stays empty until the server has told what is claimed.
 *
 *     showPassPage(this.page, { pass, cell, heading, titleOf, award, offer });
 */
export function showPassPage<Row extends PassRow>(nodes: PassPageNodes, shown: ShownPass<Row>): void {
  const { pass, cell, heading, titleOf, award, offer, claimsAll = false, unreached, keepsFoot = false } = shown;
  const { isKnown } = pass;
  const isBought = pass.rules.isBought();
  nodes.title.text = heading;
  nodes.common.text = T.PUTONGJIANGLI;
  nodes.advanced.text = T.JINJIEJIANGLI;
  nodes.all.visible = isKnown && claimsAll && pass.claimable().length > 1;
  onTap(nodes.all, () => pass.claimAll());
  nodes.box.visible = isKnown && !isBought;
  nodes.awards.show(award, { merge: true });
  onTap(nodes.buy, offer);
  nodes.list.bottom = isBought && !keepsFoot ? LIST_BOTTOM.alone : LIST_BOTTOM.aboveOffer;
  if (!isKnown) return;
  const first = shown.opensAt ?? (shown.rows ? undefined : () => pass.firstShown());
  if (first && nodes.list.nowDataIndex < 0) nodes.list.nowDataIndex = first();
  const rows = shown.rows ?? pass.rules.rows();
  nodes.list.setData(
    rows.map((row) => ({ pass, row, title: titleOf(row), offer, unreached })),
    cell,
  );
}
