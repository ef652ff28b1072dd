/*
 * Shows one limited gift with its award, price and remaining time, and lets the player move
 * between groups and prices. The panel keeps no choice of its own: a tap stores the gift's id in
 * the service, which sends LIMITGIFT_SELECT, and recvMsg then draws everything anew from
 * getSelected. A purchase takes the same path through LIMIT_GIFT_BUY, so a sold-out gift gives way
 * to another.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import { LimitGiftBtnItemBaseItem, LimitGiftDianItemBaseItem } from '../../../ui/cells.ts';
import type { ABaseList, CellClass } from '../../../ui/list/ABaseList.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { refreshGuide } from '../../../ui/tools/guide.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { countdown } from '../../common/countdown.ts';
import { moneyWords } from '../../common/packs.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';
import { vipExpFirst } from '../money.ts';
import type { GiftRow } from './giftEntries.ts';

interface Choosable {
  row: GiftRow;
  isChosen: boolean;
}

/**
 * `step` is the distance from one cell to the next including the gap, and `most` is how many are
 * in sight at once.
 */
const DOT = { step: 48, gap: 20, most: 5 } as const;
const PRICE = { step: 168, gap: 10, most: 3 } as const;

const gifts = () => getInstance('LimitGiftService');

class LimitGiftDianItem extends LimitGiftDianItemBaseItem<Choosable> {
  override dataChange({ row, isChosen }: Choosable): void {
    this.x_img.skin = `LimitGift/LimitGift${isChosen ? 1 : 2}.png`;
    // The chosen dot gets no handler, so tapping it doesn't redraw the panel.
    onTap(this.x_img, isChosen ? undefined : () => gifts().setSelectGiftId(row.id));
  }
}

class LimitGiftBtnItem extends LimitGiftBtnItemBaseItem<Choosable> {
  override dataChange({ row, isChosen }: Choosable): void {
    this.x_btn.skin = `LimitGift/LimitGift${isChosen ? 8 : 7}.png`;
    this.x_lab.text = moneyWords(row.topUp);
    onTap(this.x_btn, isChosen ? undefined : () => gifts().setSelectGiftId(row.id));
  }
}

/** Makes a list as wide as its choices, and brings the chosen one into sight. With only one choice, hides the list. */
function showChoices(
  list: ABaseList,
  choices: Choosable[],
  cell: CellClass<Choosable>,
  size: typeof DOT | typeof PRICE,
): void {
  // The middle is taken before the width changes, so the list stays centred at each redraw. The
  // last cell needs no gap: three dots are 3 * 48 - 20 = 124 wide, and seven are cut to five, 220.
  const middle = list.x + list.width / 2;
  list.visible = choices.length > 1;
  list.width = Math.min(choices.length, size.most) * size.step - size.gap;
  list.x = middle - list.width / 2;
  list.setData(choices, cell);
  // Scrolls just far enough to make the chosen cell the last one in sight. The seventh dot gives
  // (6 + 1 - 5) * 48 = 96; the first five give 0.
  list.hScrollBar.value = Math.max(0, choices.findIndex((it) => it.isChosen) + 1 - size.most) * size.step;
}

/** One gift at a time: dots lead to the other groups, buttons to the other prices of its group. */
export class LimitGiftUi extends smallPanel('LimitGift/LimitGift') {
  override initData(): void {
    refreshGuide();
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.LIMITGIFT_SELECT);
    this.addMessage(MsgCMD.LIMIT_GIFT_BUY);
  }
  override recvMsg(): void {
    const gift = gifts().getSelected();
    if (!gift) {
      this.cost();
      return;
    }
    this.refreshList(gift);
    this.refresh(gift);
  }

  refreshList(gift: GiftRow): void {
    const groups = gifts().getGiftArr();
    // Compared by group and not by id, because the chosen gift may be another price than the
    // group's first.
    const dots = groups.map((row) => ({ row, isChosen: row.groupId === gift.groupId }));
    showChoices(this.x_dianList, dots, LimitGiftDianItem, DOT);
    const rows = gifts().getGiftArrByGroupId(gift.groupId, gift.type);
    const prices = rows.map((row) => ({ row, isChosen: row.id === gift.id }));
    showChoices(this.x_btnList, prices, LimitGiftBtnItem, PRICE);
    for (const [arrow, step] of [
      [this.x_leftBtn, -1],
      [this.x_rightBtn, 1],
    ] as const) {
      arrow.visible = groups.length > 1;
      // The neighbour is looked up at the tap, when groups may have run out. If none is left, the
      // id stays the same.
      onTap(arrow, () => gifts().setSelectGiftId(gifts().getNext(gift, step)?.id ?? gift.id));
    }
  }

  refresh(gift: GiftRow): void {
    this.x_title.text = gift.name;
    this.x_kindImg.skin = `LimitGift/LimitGift_yq${gift.type}.png`;
    this.x_text.text = gift.text;
    // The same text panel serves each gift, so it must go back to the top.
    this.x_textPanel.vScrollBar.value = 0;
    showSkeleton(this.x_heroBox, gift.image);
    this.x_list.show(vipExpFirst(gift.award, gift.topUp), { merge: true });
    this.x_discountFnt.rushFntHBox(
      this.x_discount,
      `g${gift.discounts}b`,
      FntCMD.LIMITGIFT,
      FntCMD.BOTTOM,
      FntCMD.CENTER,
    );
    this.x_limit.text = fillIn(T.LIMITGIFT_LEFT, [gifts().getBuysLeft(gift.id), gift.num]);
    countdown(this.x_time, gifts().getOverTimeByGiftId(gift.id), { format: (left) => time(left) });
    this.x_buyBtn.label = moneyWords(gift.topUp);
    // The gift may run out while it is on show; buyGift checks that again before it asks for
    // money.
    onTap(this.x_buyBtn, () => gifts().buyGift(gift));
  }
}
registerView('LimitGiftUi', LimitGiftUi);
