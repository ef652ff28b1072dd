/*
 * Draws the two screens of the star-picking boss, the activity's page and the player's tier, and
 * registers the control that opens the second. Neither screen keeps game state: both read it from
 * ZhaiXingQiTanService, once on init and again in full whenever ZHAIXINGQITAN_GETMSG arrives. Taps
 * go the other way, to the services or to another panel. A purchase or a finished fight changes
 * the service's state, which sends that message and so repaints the screen.
 */
import { MsgCMD } from '../../../core/events.ts';
import { ParseData } from '../../../core/parse.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Button } from '../../../engine/Button.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { showTimeLeft } from '../../activity/page.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { NpcConfig } from '../../battle/NpcConfig.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';
import { showRules } from '../../lead/showLead.ts';
import { starLineup } from './lineup.ts';

/**
 * The width of a health bar at 100 percent; at 50 percent the bar is 92 wide.
 */
const FULL_BAR = 184;

const boss = () => getInstance('ZhaiXingQiTanService');
const challenges = () => getInstance('ZhaiXingQiTanChallangeService');
const fights = () => getInstance('FightControl');
const views = () => getInstance('ViewControl');

/** The activity's page: when it runs, what there is to win, and the way to the tower of stars. */
export class ZhaiXingQiTanView extends sceneView('ZhaiXingQiTan/ZhaiXingQiTanView') {
  override init(): void {
    // Set up here and not in recvMsg, which runs again with each change of state.
    showTimeLeft(this.x_time, this.activityId);
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ZHAIXINGQITAN_GETMSG);
  }
  override recvMsg(): void {
    // The search starts at the player's own tier, so a special award there still counts as the
    // next one. If none is left, the figure comes from the shown tier and the box for the special
    // award is hidden.
    const special = boss().getCertainByTier();
    const hero = Table.get('heroConfig', boss().getHeroIdByNpc(special ?? boss().shownRow));
    this.x_dates.text = boss().getChalengeTime();
    this.x_tier.text = boss().tierWords;
    this.x_awardList.show(textSetting('zhaixing_award_show'));
    this.x_certainBox.visible = special !== undefined;
    this.x_certainLab.text = special ? fillIn(T.STAR_BOSS_SPECIAL, [special.level]) : '';
    this.x_certainList.show(special?.certainAward);
    showSkeleton(this.x_heroBox, hero?.imageAction ?? '');
    this.x_red.visible = boss().getRed();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_enterBtn) views().addPanel('ZhaiXingQiTanChallengeControl');
    else if (target === this.x_rankBtn) views().addSmallPanel(makeView('ZhaiXingQiTanRankUI'));
    else if (target === this.x_explain) showRules(T.STAR_BOSS_RULES);
  }
}
registerView('ZhaiXingQiTanView', ZhaiXingQiTanView);

/** The player's tier with its three guardians. All show the health that is left of the whole team. */
export class ZhaiXingQiTanChallenge extends sceneView('ZhaiXingQiTan/ZhaiXingQiTanChallenge') {
  override init(): void {
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ZHAIXINGQITAN_GETMSG);
  }
  override recvMsg(): void {
    // The row is null both before the server has told the tier and after the last tier is cleared.
    // The award and the challenge buttons are hidden in both cases.
    const { tierWords, row, challengeNum, challengeMax } = boss();
    this.x_title.text = tierWords;
    this.x_awardBox.visible = row !== null;
    this.x_award.show(row?.award);
    this.x_numLab1.text = `${challengeNum}/${challengeMax}`;
    this.x_buyNum.text = boss().getBuyNum();
    this.#showGuardians();
  }
  #showGuardians(): void {
    const { row, shownRow } = boss();
    // Once all tiers are cleared, shownRow still gives the highest tier while row is null, so its
    // guardians appear faded and with empty bars.
    const percent = row ? boss().getBaiFenBi() : 0;
    // Only the first three NPCs get a place on the screen, though the percentage is worked out
    // over the tier's whole team.
    const guardians = ParseData(shownRow?.npc).slice(0, 3);
    // The index ties the parts together: entry i of each family belongs to guardian i, so the
    // families must keep the same order and length.
    for (const [i, button] of family(this, 'x_challengeBtn').entries()) {
      const [id = 0, position = 0] = guardians[i] ?? [];
      const npc = NpcConfig.getById(FightCMD.ZHAIXINGQITAN, id);
      const figure = family(this, 'x_guard')[i]!;
      family(this, 'x_guardBox')[i]!.visible = npc !== null;
      figure.setInfo(0, 0, 0, 0, 0, 1, npc?.heroId);
      // A guardian who has fallen stays so until the next tier.
      figure.alpha = row && boss().getNpcConfig(id, position) ? 1 : 0.35;
      family(this, 'x_name')[i]!.text = npc?.name ?? '';
      family(this, 'x_bloom')[i]!.width = (FULL_BAR * percent) / 100;
      // The cast serves the type checker only; at run time each guardian uses the field with his
      // own index.
      this[`x_bloomRunTime${i as 0}`].rushFntHBox(family(this, 'x_bloomBox')[i]!, `${percent}b`, FntCMD.PROP_WHITE);
      family(this, 'x_red')[i]!.visible = boss().getRed();
      button.visible = row !== null;
      // On tier 2 the buttons stand for tiers 2, 1 and 0, so the third is hidden.
      family(this, 'x_recordBtn')[i]!.visible = this.#recordedTier(i) > 0;
      family(this, 'x_recordBtn')[i]!.label = fillIn(T.STAR_BOSS_RECORD, [this.#recordedTier(i)]);
    }
  }
  /** The tier whose records a button shows: the player's own, or one of the two below it. */
  #recordedTier(entry: number): number {
    // Clearing the last tier puts the player one above it, where there is no row. The cap handles
    // that: with 50 tiers and a player on 51, the buttons show 50, 49 and 48.
    return Math.min(boss().tier, boss().getMaxTier()) - entry;
  }

  override touchTapHandler({ target }: Touch): void {
    // Gives -1 for a target that isn't a record button; otherwise the index is the entry that
    // #recordedTier expects.
    const record = family(this, 'x_recordBtn').indexOf(target as Button);
    // Which guardian was tapped makes no difference, since the fight is against the tier's team.
    if (family(this, 'x_challengeBtn').some((it) => it === target)) this.#challenge();
    else if (record >= 0) challenges().getRecond(this.#recordedTier(record));
    else if (target === this.x_addBtn) boss().touchAdd();
    else if (target === this.x_rankBtn) views().addSmallPanel(makeView('ZhaiXingQiTanRankUI'));
  }
  #challenge(): void {
    const type = FightCMD.ZHAIXINGQITAN;
    // A running fight comes before the count of challenges, so the player can return to it even
    // with none left.
    if (fights().getFightService(type).isFighting) fights().openFight(type);
    else if (boss().challengeNum <= 0) TipsControl.show(T.TIAOZHANCISHUBUZU);
    else views().addPanel('AdChallengeControl', starLineup);
  }
}
registerView('ZhaiXingQiTanChallenge', ZhaiXingQiTanChallenge);

/**
 * Opened by its registered name, both from the page's enter button and by the challenge service on
 * the way back from a fight, so a new name has to be changed there too.
 */
export class ZhaiXingQiTanChallengeControl extends BaseControl<ZhaiXingQiTanChallenge> {
  constructor() {
    super('ZhaiXingQiTanChallenge');
  }
}
register('ZhaiXingQiTanChallengeControl', ZhaiXingQiTanChallengeControl);
