/*
 * Shows the chest slots with one chest selected, and plays the animations of unlocking and
 * opening. What is drawn is read afresh from TreasureService: initShow redraws the whole page,
 * while upDate redraws only what belongs to the selected chest. Taps go through #unlessOpening,
 * and those on slots and on the main button also through EarlyTap. While #isOpening is true, taps,
 * redraws by message and redraws by timer are held back, so nothing disturbs the opening chest.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import { family } from '../../../engine/family.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { showCost } from '../../common/cost.ts';
import { EarlyTap } from '../../common/EarlyTap.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';
import { untilTold } from '../../common/untilTold.ts';
import { barShare, type ChestKind, chestKind } from './kinds.ts';

const SELECTION_LIGHT = 'Treasure/mzbxdg.sk';
const OPENING = 1200;
/** Ms that a chest flies from its slot to the pedestal, which is farther away from the lower slots. */
const flight = { upper: 200, lower: 300 } as const;

const chests = () => getInstance('TreasureService');
/**
 * Functions, so that a text is read when the button is drawn and not when the module loads.
 */
const words: Record<ChestKind, () => string> = {
  [chestKind.locked]: () => T.UNLOCK,
  [chestKind.unlocking]: () => T.TIQIANJIESUO,
  [chestKind.unlocked]: () => T.KAIQI,
  [chestKind.free]: () => T.MIANFEITIQIANJIESUO,
};

/** Four slots with chests, and the selected one on its pedestal. */
export class TreasureUi extends sceneView('Treasure/Treasure') {
  /**
   * These four lists share one index with boxList: slot 2, picture 2 and boxList[2] belong
   * together.
   */
  readonly #slots = family(this, 'x_box');
  readonly #pictures = family(this, 'x_chest');
  readonly #names = family(this, 'x_name');
  readonly #times = family(this, 'x_time');
  /**
   * The width of the full bar. It must be read before changeBtn first overwrites the node's width.
   */
  readonly #barWidth = this.x_proImg.width;
  readonly #tap = new EarlyTap(this, () => chests().told);
  /**
   * True from #open until its tween ends or the view is removed.
   */
  #isOpening = false;

  override init(): void {
    showSkeleton(this.x_selLight, SELECTION_LIGHT);
    onTap(this.x_ruleBtn, () =>
      this.#unlessOpening(() =>
        getInstance('ViewControl').addSmallPanel(makeView('PublicExplainPanel', T.TREASURE_SHUMING)),
      ),
    );
    onTap(this.x_unlockBtn, () => this.#unlessOpening(() => this.#tap.take(() => this.#act())));
    for (const [i, slot] of this.#slots.entries()) {
      onTap(slot, () => this.#unlessOpening(() => this.#tap.take(() => chests().setBox(i))));
    }
    untilTold(() => chests().told.isKnown, ...this.#names);
    this.initShow();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TREASURE_MSG);
    this.addMessage(MsgCMD.TREASURE_JIESUO);
    TimeUtil.addTimer(this);
    // Asked only after the messages are subscribed to, so that the page is already listening when
    // the answer is announced.
    chests().getMsg();
  }
  /** Another window may cover the page while a chest opens. */
  override removeViewHandler(): void {
    // A flag left at true would block the taps and the redraws once the page is back, so this
    // doesn't rely on the callback in #open.
    this.#isOpening = false;
    this.x_mcBox.visible = this.x_twBoxImg.visible = false;
  }
  override recvMsg(...[cmd, data]: Received): void {
    if (cmd === MsgCMD.TREASURE_JIESUO) this.#flyIn(data);
    else if (!this.#isOpening) this.initShow();
  }
  upDate(): void {
    if (!this.#isOpening) this.changeBtn();
  }

  initShow(): void {
    // A slot without a chest, or whose chest has no config row, gets no picture, no time and the
    // text for an empty slot.
    for (const [i, slot] of this.#slots.entries()) {
      const box = chests().boxList[i];
      const row = box && chests().getConfig(box);
      this.#pictures[i]!.skin = row?.icon ?? '';
      this.#names[i]!.text = row?.treasureName ?? T.TREASURE_EMPTY;
      // The table holds seconds and time() takes ms: 3600 becomes 3,600,000.
      this.#times[i]!.text = row ? time(row.timeTreasure * 1000) : '';
      if (box && box.id === chests().id) this.x_selImg.pos(slot.x, slot.y);
    }
    const box = chests().getByIdData(chests().id);
    this.x_selImg.visible = box !== undefined;
    this.x_box.visible = box !== undefined;
    this.x_noneLab.visible = box === undefined;
    this.x_chosen.skin = (box && chests().getConfig(box)?.icon) ?? '';
    this.changeBtn();
  }

  /** The button, the bar, the time and the price of the selected chest. */
  changeBtn(): void {
    const box = chests().getByIdData(chests().id);
    // With nothing selected the button keeps the label of a locked chest, and the bar is hidden
    // below.
    const kind = box ? chests().getBoxType(box) : chestKind.locked;
    const row = box && chests().getConfig(box);
    this.x_unlockBtn.label = words[kind]();
    this.x_redImg.visible = kind === chestKind.unlocked || kind === chestKind.free;
    this.x_costBox.visible = kind === chestKind.unlocking;
    this.x_countBox.visible = kind === chestKind.unlocking;
    this.x_proBox.visible = box !== undefined;
    if (!box) return;
    const full = (row?.timeTreasure ?? 0) * 1000;
    const left = Math.max(0, box.state - TimeUtil.now());
    // With an hour in full and 15 minutes left, a chest that costs something fills 1 - 0.25 = 0.75
    // of the bar, a free one 0.25.
    this.x_proImg.width = this.#barWidth * barShare(kind, left, full);
    // Rounded up to whole seconds, so 1,500 ms shows as 2 s and zero appears only when nothing is
    // left. A locked chest has state 0 and shows its full time instead.
    this.x_left.text = time(kind === chestKind.locked ? full : Math.ceil(left / 1000) * 1000);
    if (kind !== chestKind.unlocking || !row) return;
    showCost(this.price, chests().getSpeedCost(box, row));
    this.x_countLab.text = fillIn(T.TREASURE_LEFT, [Math.max(0, chests().getCount())]);
  }

  /**
   * isAsking covers the time after the animation, when the request is out but not yet answered.
   */
  #unlessOpening(act: () => void): void {
    if (!this.#isOpening && !chests().isAsking) act();
  }
  #act(): void {
    const box = chests().selected();
    if (!box) return;
    const kind = chests().getBoxType(box);
    if (kind === chestKind.locked) chests().tapBtn();
    else this.#open(box.id, chests().getConfig(box)?.treasureAction, kind === chestKind.unlocked);
  }
  /** Shows how the chest opens, and only then asks the server to open it. */
  #open(id: number, action: string | undefined, isUnlocked: boolean): void {
    // A chest that is still being unlocked must also pass isAdd. Without an action nothing plays
    // and nothing is asked.
    if (!action || !(isUnlocked || chests().isAdd(id))) return;
    this.#isOpening = true;
    for (const node of [this.x_box, this.x_proBox]) node.visible = false;
    this.x_mcBox.visible = true;
    showSkeleton(this.x_mcBox, action);
    TweenManager.get(this.x_mcBox)
      .wait(OPENING)
      .call(() => {
        // The flag falls first, so that the page is live again, and initShow brings back the nodes
        // hidden above. Taps on slots were blocked meanwhile, so they can't have changed which
        // chest tapBtn acts on.
        this.#isOpening = false;
        this.x_mcBox.visible = false;
        this.initShow();
        chests().tapBtn();
      });
  }

  /** The chest whose unlocking has begun flies from its slot to the pedestal. */
  #flyIn(index: number): void {
    // A negative index, as from a failed search, counts as the first slot.
    const slot = Math.max(index, 0);
    const from = this.#pictures[slot]!;
    const { x_twBoxImg: flying, x_chosen: to } = this;
    // Goes through global coordinates, because the nodes needn't share a parent with the flying
    // picture.
    const middleOf = (node: typeof from) =>
      flying.parent!.globalToLocal(node.localToGlobal({ x: node.width / 2, y: node.height / 2 }));
    // Otherwise the callback of an earlier flight would hide this one midway.
    TweenManager.removeByTarget(flying);
    Object.assign(flying, { skin: from.skin, visible: true, alpha: 1, scale: 0.1, ...middleOf(from) });
    TweenManager.get(flying)
      .to({ ...middleOf(to), scale: 1.4, alpha: 0.5 }, slot < 2 ? flight.upper : flight.lower)
      .call(() => {
        flying.visible = false;
        // recvMsg doesn't redraw for this message, so it happens here, or at the end of #open if a
        // chest is opening.
        if (!this.#isOpening) this.initShow();
      });
  }
}
registerView('TreasureUi', TreasureUi);
