/*
 * Draws the page of a skin sale and the question before a skin is bought that the player owns.
 * `init` loads the offers through `#list`, and from there on a tap on a head or a message leads to
 * `#choose`, which redraws the heads, the offer and the skin. The page holds only the order of the
 * offers and the chosen row; what is bought or drawn is read from `LimitSaleService` at each
 * redraw. Purchases and claims go to that service, and its messages bring the result back to
 * `recvMsg`.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { delimiterConvert } from '../../../core/timeFormats.ts';
import { LimitSaleListBaseItem } from '../../../ui/cells.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { showTimeLeft } from '../../activity/page.ts';
import { showClaimButton } from '../../common/claimRow.ts';
import { claimState } from '../../common/claimState.ts';
import { moneyWords } from '../../common/packs.ts';
import { Question } from '../../common/Question.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';
import { HeroConfig, type SkinRow, skinValues } from '../../hero/HeroConfig.ts';
import { withVipExp } from '../money.ts';
import type { SaleRow } from './LimitSaleService.ts';

/**
 * What a cell of the list gets. `choose` comes from the page, so a cell needs no link to it.
 */
interface Head {
  row: SaleRow;
  isChosen: boolean;
  isRed: boolean;
  choose(): void;
}

const BONUSES = [
  ...(['hp', 'atk', 'sp', 'crit', 'critiDamage', 'damage', 'def', 'dodge', 'effectDodge', 'effectHit'] as const),
  ...(['hit', 'icrit', 'mitigation', 'pvpDamage', 'pvpMitigation', 'trueDamage'] as const),
];
const DOTTED_DATE = 2;

const sale = () => getInstance('LimitSaleService');

/** The names and values of the attributes that the skin raises, one on each line. */
function getAddAtt(skin: SkinRow): { attName: string; attNum: string } {
  // Both columns are built from the same filtered keys, so that a name and its number stay on the
  // same line. With hp 100, atk 0 and def 5, atk is left out and the numbers are +100 and +5 for
  // flat values.
  const keys = BONUSES.filter((key) => skin[key] > 0);
  // One `valueType` covers the whole skin: a 5 shows as +5 if it is flat, or else as +5%.
  const unit = skin.valueType === skinValues.flat ? '' : '%';
  return {
    attName: keys.map((key) => T[key]).join('\n'),
    attNum: keys.map((key) => `+${skin[key]}${unit}`).join('\n'),
  };
}

class LimitSaleList extends LimitSaleListBaseItem<Head> {
  override dataChange({ row, isChosen, isRed, choose }: Head): void {
    const skin = Table.get('heroSkinConfig', row.skinId);
    this.x_face.skin = skin ? HeroConfig.getIcon(skin.heroId, skin.quality, 0, skin.id) : '';
    this.x_face.name = `skin${row.skinId}`;
    this.x_select.visible = isChosen;
    this.x_red.visible = isRed;
    onTap(this.x_face, choose);
  }
}

/** The page of the skin sale. */
export class LimitSaleView extends sceneView('LimitSale/LimitSaleView') {
  /** The skins in the order of the heads on the page, which a purchase doesn't change. */
  #offers: SaleRow[] = [];
  /**
   * Stays over redraws and new lists, so that a message doesn't throw the player back to the first
   * skin.
   */
  #chosen: SaleRow | undefined;

  get #run(): number {
    return this.activityId ?? 0;
  }

  override init(): void {
    const run = sale().runOf(this.#run);
    // Without a run the list is empty, and the label stays blank instead of showing a lone dash.
    const dates = run ? [run.realStartTime, run.overTime] : [];
    this.x_timeLab1.text = dates.map((it) => delimiterConvert(new Date(it), DOTTED_DATE)).join('-');
    showTimeLeft(this.x_time, this.#run);
    this.x_list.hScrollBar.on('change', this.#showArrows, this);
    this.#list();
  }
  override addViewHandler(): void {
    const events = [
      MsgCMD.LIMIT_SALE_GETMSG,
      MsgCMD.LIMIT_SALE_SELECT,
      MsgCMD.LIMITSALEFREEAWARD,
      MsgCMD.ACTIVITY_STATE,
    ];
    this.addMessage(...events);
  }
  override recvMsg(...[event]: Received): void {
    // Only this event sorts the offers again. The others redraw with the old order, so a skin that
    // has just been bought keeps its place under the player's eyes.
    if (event === MsgCMD.LIMIT_SALE_GETMSG) this.#list();
    else this.#choose(this.#chosen);
  }

  #list(): void {
    this.#offers = sale().getDataArr(this.#run);
    // At the first call nothing is chosen, and the first offer is taken. Because of the sorting
    // that is one not bought yet, if there is any.
    this.#choose(this.#chosen ?? this.#offers[0]);
  }
  #choose(chosen: SaleRow | undefined): void {
    this.#chosen = chosen;
    // A run without offers has nothing to draw.
    if (!chosen) return;
    this.#showHeads(chosen);
    this.#showOffer(chosen);
    const skin = Table.get('heroSkinConfig', chosen.skinId);
    // A story of '0' counts as none, like an empty one. A skin that the table doesn't have hides
    // the button too.
    this.x_storyBtn.visible = skin !== null && !['', '0'].includes(skin.story);
    if (skin) this.#showSkin(skin);
  }
  #showHeads(chosen: SaleRow): void {
    const heads = this.#offers.map((row) => ({
      row,
      isChosen: row.id === chosen.id,
      isRed: !sale().getIsFreeAward(row.id, this.#run),
      // Goes through the full redraw, since the head chosen before has to lose its mark as well.
      choose: () => this.#choose(row),
    }));
    this.x_list.setData(heads, LimitSaleList);
    // Has to follow `setData`, because the range of the scroll bar depends on the heads.
    this.#showArrows();
  }
  #showArrows(): void {
    const { value, max } = this.x_list.hScrollBar;
    // At 0 there is nothing before the visible heads, at `max` nothing after them. With a `max` of
    // 300, both images show at 120; with a `max` of 0, neither does.
    this.x_zuoImg.visible = value > 0;
    this.x_youImg.visible = value < max;
  }
  #showOffer(row: SaleRow): void {
    const isBought = sale().getIsBuy(row.id, this.#run);
    this.x_skinName.skin = row.skinWord;
    this.x_awardList.show(withVipExp(row.skinSaleAward, row.topUpId));
    this.x_draw.visible = isBought;
    // The button and `x_draw` exclude each other: a bought skin shows `x_draw` in the button's
    // place.
    Object.assign(this.x_buyBtn, { visible: !isBought, label: moneyWords(row.topUpId) });
    // The handler holds this row, so it has to be set anew for each offer, or a tap would buy the
    // one chosen before.
    onTap(this.x_buyBtn, () => sale().planBuySkin(row, this.#run));
    this.x_freeAward.show(row.freeReward);
    showClaimButton(this.claim, {
      state: claimState(true, sale().getIsFreeAward(row.id, this.#run)),
      claim: () => sale().drawAward(row.id, this.#run),
    });
  }
  #showSkin(skin: SkinRow): void {
    const { attName, attNum } = getAddAtt(skin);
    this.x_addName.text = attName;
    this.x_addAtt.text = attNum;
    showSkeleton(this.x_heroBox, skin.imageAction);
    const story = { text: skin.story, name: T.HEROSKINLAB6 };
    onTap(this.x_storyBtn, () => getInstance('ViewControl').addSmallPanel(makeView('HeroSkinStory', story)));
  }
}
registerView('LimitSaleView', LimitSaleView);

/** Asks whether the player wants to buy a skin that he has already. */
export class LimitSaleTipPanel extends Question {
  /**
   * `yes` is the `pay` of `planBuySkin`, so the purchase goes on from this panel and not from the
   * page.
   */
  constructor(yes: () => void) {
    super('Bounty/BountyTip', { text: T.SHIZHUANGTESHOU1 + T.SHIZHUANGTESHOU2, yes });
  }
}
registerView('LimitSaleTipPanel', LimitSaleTipPanel);
