/*
 * Shows the screen of the final dream chapter: the damage dealt so far against the award tiers,
 * the wish level with its hero, the challenges left and the ranking. `init` sets the story and the
 * timer, then calls `recvMsg`, which fills the rest from the state in HeroMemoryService and hands
 * the tiers to the list. The screen can open before the chapter may be fought, so that awards can
 * be claimed.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { Tools } from '../../../ui/Tools.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { showTimeLeft } from '../../activity/page.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';
import { chapterToFight, type DamageAwardRow, isLastChapter, wishRow } from './dream.ts';
import { showRanks } from './ranks.ts';

const FULL_BAR = 176;

const memory = () => getInstance('HeroMemoryService');
const tiers = () => Table.getAll('dreamFinalAwardConfig');

/** An award for damage. Its bar begins to fill at the threshold of the award before it. */
class DreamWithRobChallengeLastItem extends sceneItem('HeroMemory/DreamWithRobChallengeLastItem')<DamageAwardRow> {
  override dataChange(row: DamageAwardRow): void {
    const { harm } = memory().state;
    // `indexOf` compares by identity, so `row` must be the very object from the table. For the
    // first tier the lookup at -1 gives undefined, and its bar starts from 0.
    const before = tiers()[tiers().indexOf(row) - 1]?.damage ?? 0;
    const share = (harm - before) / (row.damage - before);
    const state = memory().dream.awardState(row);
    this.x_hurt.text = Tools.digitalConversion(row.damage);
    this.x_list.show(row.award);
    // With tiers at 1000 and 3000, a harm of 1500 gives 500 / 2000 = 0.25, a width of 44. The
    // clamp keeps tiers not yet begun at 0 and passed ones at the full bar.
    this.x_tipsProgressT.width = FULL_BAR * Math.min(1, Math.max(0, share));
    this.x_select.visible = this.x_red.visible = state === 'claimable';
    this.x_get.visible = state === 'claimed';
    this.x_list.mouseEnabled = state !== 'claimable';
    onTap(this.x_myBg, () => memory().dream.claim(row));
  }
}

/** The last chapter of the dream. */
export class DreamWithRobChallengeLast extends sceneView('HeroMemory/DreamWithRobChallengeLast') {
  override init(): void {
    this.x_BgIntro.text = textSetting('hero_recall_introduce') || T.MEMORY_FINAL_STORY;
    showTimeLeft(this.x_time2, memory().memoryId);
    this.recvMsg();
    const { harm } = memory().state;
    // Starts one row above the first tier that `harm` has not exceeded, so the tier before it
    // shows, too.
    this.x_panel.scrollTo(Math.max(0, tiers().findIndex(({ damage }) => harm <= damage) - 1));
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.HEROMEMORY_GETMSG);
    this.addMessage(MsgCMD.DREAMWITHROB_GET_RANK);
  }
  override recvMsg(): void {
    const { harm, wishLv, dreamChallengeNum, passRecord } = memory().state;
    const hero = Table.get('heroConfig', wishRow(wishLv)?.certainHero ?? 0);
    if (hero) showSkeleton(this.x_heroBox, hero.imageAction);
    this.x_fntRunTime.rushFntHBox(this.x_fnt, wishLv, FntCMD.DISCOUNT, 'middle', 'center');
    this.x_hurt.text = harm;
    this.x_cha2.text = dreamChallengeNum;
    // `fightDreamStart` fights the next chapter by `passRecord`, not the one on view, so the
    // button shows only when the two are the same.
    this.x_challengeBtn.visible = isLastChapter(chapterToFight(passRecord));
    showRanks(this);
    EuiUtil.setListData(this.x_panel, DreamWithRobChallengeLastItem, tiers());
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_wishBtn) getInstance('ViewControl').addSmallPanel(makeView('DreamWithRobWish'));
    else if (target === this.x_challengeBtn) getInstance('HeroMemoryFightService').fightDreamStart();
  }
}
registerView('DreamWithRobChallengeLast', DreamWithRobChallengeLast);

export class DreamWithRobChallengeLastControl extends BaseControl<DreamWithRobChallengeLast> {
  constructor() {
    super('DreamWithRobChallengeLast');
  }
}
register('DreamWithRobChallengeLastControl', DreamWithRobChallengeLastControl);
