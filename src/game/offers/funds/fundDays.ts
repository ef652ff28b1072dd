/** What the cells of all funds have in common. */
import { TxtContents as T } from '../../../core/texts.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import type { Node } from '../../../engine/Node.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import type { PublicIconUi } from '../../bag/icon/PublicIconUi.ts';
import { showAward } from '../../common/AwardStrip.ts';
import type { DayFund, FundDay } from './DayFund.ts';

interface DayNodes {
  x_bg: Image;
  x_day: Label;
  x_name: Label;
  x_propRT: PublicIconUi;
  x_draw: Node;
  x_red: Node;
}

/** A row of a fund with the fund that it belongs to. */
export interface ShownDay {
  fund: DayFund;
  row: Readonly<FundDay>;
}

/** Ours: long names have size 18 and not 16, which nobody can read on a small phone. The cells have the room. */
const NAME_SIZE = { usual: 20, long: 18 } as const;
const LONG_NAME = 5;

/** Draws a day. If it can be claimed, a tap on its icon claims it, and doesn't show the thing's tip. */
export function showFundDay(nodes: DayNodes, { fund, row }: ShownDay): void {
  const isClaimable = fund.getRedPoint(row);
  const { name } = showAward(nodes.x_propRT, row.award);
  nodes.x_name.text = name;
  nodes.x_name.fontSize = name.length < LONG_NAME ? NAME_SIZE.usual : NAME_SIZE.long;
  nodes.x_day.text = fillIn(T.FUND_DAY, [row.day]);
  nodes.x_draw.visible = fund.getIsDraw(row.id);
  nodes.x_red.visible = isClaimable;
  nodes.x_propRT.mouseEnabled = !isClaimable;
  onTap(nodes.x_bg, () => fund.drawAward(row));
}
