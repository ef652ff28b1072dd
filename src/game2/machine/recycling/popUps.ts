/*
 * Draws two pop-ups around recycling: one in which parts are chosen and recycled, and one that
 * compares the levels before and after a rise. The first keeps hardly any state: the choice, the
 * experience and the quality switch live in ApplianceRecoverService, and taps go there. The
 * service answers with messages, on which recvMsg redraws just the plan or, after a success, the
 * level and the parts too. The plan outlives the pop-up, so closing has to clear it in the
 * service.
 */
import { clamp } from '../../../core/clamp.ts';
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Node, Touch } from '../../../engine/Node.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { Tools } from '../../../ui/Tools.ts';
import { celebrate } from '../../../ui/tools/celebrate.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { ChoiceCell } from '../choiceCell.ts';
import { NO_STRENGTH, type Strength } from '../parts.ts';

const FULL_BAR = 560;
/** Milliseconds in which a bar grows. */
const GROWS = 500;
const SWITCH_PAUSE = 100;
const TIP_TOO_FAST = 7;

const recycling = () => getInstance2('ApplianceRecoverService');
const lines = (values: readonly (string | number)[]): string => values.join('\n');
const linesOf = ({ hp, atk, def }: Strength): string[] => [hp, atk, def].map((it) => Tools.digitalConversion(it));

/** Which of the two bars grows slowly. The other one is set at once. */
type Growing = 'none' | 'plan' | 'experience';

/** The player chooses spare parts to recycle, and sees which level that leads to. */
export class ApplianceNucleusRecPanel extends smallPanel('Game2/AppliancePack/ApplianceNucleusRecPanel') {
  #switchedAt = 0;

  override initData(): void {
    this.x_lab1.text = T.APPLIANCELAB6;
    this.x_limitLab.text = T.APPLIANCELAB7;
    this.x_nowAttName.text = this.x_nextAttName.text = lines(T.APPLIANCELAB26);
    this.x_autoBtn.label = T.AUTO_ADD;
    this.x_okBtn.label = T.APPLIANCELAB8;
    this.#showLevel();
    this.#showPlan('none');
    this.#showParts();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.APPLIANCEEQUIPREPROPRUSH);
    this.addMessage(MsgCMD.APPLIANCEEQUIPRESUCCESS);
  }
  override recvMsg(...[event]: Received): void {
    if (event === MsgCMD.APPLIANCEEQUIPREPROPRUSH) {
      // A changed plan leaves the stock and the switch as they were, so the list of offers is not
      // rebuilt.
      this.#showPlan('plan');
      return;
    }
    this.#showLevel();
    this.#showPlan('experience');
    this.#showParts();
  }
  override removeViewHandler(): void {
    recycling().removePlanReData(true);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_autoBtn) recycling().handleAutoData();
    else if (target === this.x_okBtn) recycling().equipRecover();
    else if (target === this.x_checkBg) this.#switchLimit();
    else if (target === this.x_introBtn)
      getInstance('ViewControl').addSmallPanel(makeView('PublicExplainPanel', T.APPLIANCELAB33));
  }

  #switchLimit(): void {
    if (performance.now() - this.#switchedAt < SWITCH_PAUSE) {
      TipsControl.showById(TIP_TOO_FAST);
      return;
    }
    // Set for accepted taps only: refused ones do not prolong the pause.
    this.#switchedAt = performance.now();
    // The service empties the plan here without sending a message, so the pop-up has to redraw the
    // plan itself.
    recycling().setLimitQuality();
    this.#showPlan('none');
    this.#showParts();
  }
  #showParts(): void {
    this.x_check.visible = recycling().getLimitQuality();
    const offers = recycling()
      .getReList()
      .map((part) => ({
        part,
        choice: recycling().plan,
        // Changes go through the service, which checks the limit on the total and sends the
        // message. Changing the plan directly would skip both.
        change: (by: number) => recycling().setPlanReData(part, by),
        changed: MsgCMD.APPLIANCEEQUIPREPROPRUSH,
      }));
    this.x_list.setData(offers, ChoiceCell);
  }
  #showLevel(): void {
    const lv = recycling().getEquipReLv();
    this.x_fntRunTime.rushFntHBox(this.x_lvBox, lv, FntCMD.CHAPTER);
    this.x_nowAtt.text = lines([lv, ...linesOf(recycling().getApplianceReAtt())]);
  }
  #showPlan(growing: Growing): void {
    const { next, now, soon, full } = recycling().getNextConfig();
    // Without a next level, each label gets its own line of the same text, so both columns stay
    // equally long.
    this.x_nextAtt.text = lines(next ? [next.lv, ...linesOf(next)] : T.APPLIANCELAB26.map(() => T.NOT_OPEN));
    this.x_expFnt.rushFntHBox(this.x_fntBox, `${soon}/${full}`, FntCMD.PROP_WHITE);
    setBar(this.x_expPro, now / full, growing === 'experience');
    setBar(this.x_expLook, soon / full, growing === 'plan');
  }
}
registerView('ApplianceNucleusRecPanel', ApplianceNucleusRecPanel);

/**
 * Stretches a bar to its share of the full width, so 30 of 40 gives 420. A full of 0 makes the
 * share NaN or infinite, which counts as a full bar, and a share above 1 is cut to 1.
 */
function setBar(bar: Node, share: number, grows: boolean): void {
  const width = FULL_BAR * (Number.isFinite(share) ? clamp(share, 0, 1) : 1);
  // A tween still running from the last call would go on changing the width, so it is ended first.
  // The next one then starts from wherever the bar stopped.
  TweenManager.removeByTarget(bar);
  if (grows && width !== bar.width) TweenManager.get(bar).to({ width }, GROWS);
  else bar.width = width;
}

/** Recycling has reached a new level. */
export class ApplianceNuReLvPanel extends smallPanel('Game2/AppliancePack/ApplianceNuReLvPanel')<{
  /**
   * The two levels may lie more than one apart, since one reply can bring enough experience for
   * several.
   */
  oldLv: number;
  nowLv: number;
}> {
  override initData({ oldLv, nowLv }: this['data']): void {
    // A level without a row counts as no strength.
    const strengthAt = (lv: number): Strength => Table.findByObj('applianceRecycleConfig', { lv }) ?? NO_STRENGTH;
    this.x_name1.text = this.x_name2.text = lines(T.APPLIANCELAB32);
    this.x_att1.text = lines(linesOf(strengthAt(oldLv)));
    this.x_att2.text = lines(linesOf(strengthAt(nowLv)));
    this.x_oldLv.rushFntHBox(this.x_oldLvBox, `l${oldLv}`, FntCMD.DISCOUNT);
    this.x_nowLv.rushFntHBox(this.x_nowLvBox, `l${nowLv}`, FntCMD.DISCOUNT);
    this.x_fntRunTime.rushFntHBox(this.x_lvBox, nowLv, FntCMD.CHAPTER);
    celebrate(this, this.x_paper, { x: this.width / 2, y: this.x_paper.y });
  }
}
registerView('ApplianceNuReLvPanel', ApplianceNuReLvPanel);
