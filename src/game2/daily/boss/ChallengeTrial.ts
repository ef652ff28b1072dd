/*
 * Draws the boss challenge screen and turns taps into calls on the service behind
 * `bossChallenge()`. The view itself keeps little more than the open page, the chosen tab and
 * whether the list has scrolled; choice, tries, points and ranks are read anew from the service.
 * Changes come back as messages, and `recvMsg` answers them with a full redraw through `#show`,
 * which hands over to the overview or to the bosses. The challenge button goes from the overview
 * to the bosses, and from there into a fight.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { showTimeLeft } from '../../../game/activity/page.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { TabRow } from '../../../game/common/choice.ts';
import { showSkeleton } from '../../../game/common/showSkeleton.ts';
import { untilTold } from '../../../game/common/untilTold.ts';
import type { SkillRow } from '../../../game/hero/SkillConfig.ts';
import { showStage } from '../../../game/herochallenge/stageTile.ts';
import { showRules } from '../../../game/lead/showLead.ts';
import { Contents } from '../../../ui/Contents.ts';
import { ChallengeTrialSkillItemBaseItem } from '../../../ui/cells.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { bossChallenge, page } from './ChallengeTrialService.ts';
import type { Ranking } from './Rankings.ts';
import { type BossRow, gradeOf, scoresOf, sumOf } from './scores.ts';
import { rankWords } from './words.ts';

const ON_DARK = 1;
/** Names of the hardest difficulties have the colour of this quality. */
const HARDEST = { from: 5, colour: 6 } as const;

const fights = () => getInstance('FightControl');
const views = () => getInstance('ViewControl');

/**
 * Difficulties below 5 serve as the quality themselves, and from 5 on the quality is 6: difficulty
 * 4 asks for colour 4, difficulty 5 for colour 6. Colour 5 is thus skipped.
 */
const colourOf = (difficulty: number): string =>
  Contents.nameColour(difficulty < HARDEST.from ? difficulty : HARDEST.colour, ON_DARK);

/**
 * A tile of the boss list, filled from the rows that `#showBosses` passes on. The selection is
 * found by comparing row objects, so the list and `getSelectNpcData` have to draw on the same
 * rows.
 */
class ChallengeTrialItem extends sceneItem('ChallengeTrial/ChallengeTrialItem')<BossRow> {
  override dataChange(row: BossRow): void {
    const isPassed = bossChallenge().getNewIsPass(row);
    this.x_name.color = colourOf(row.difficulty);
    this.x_diff.text = T.CHALLENGETRIAL_DIFFICULTY[row.difficulty] ?? '';
    // Once all bosses are passed, `getChallNpcId` can fall back to the first row. The check for a
    // pass keeps the mark off it.
    this.x_challenge.visible = row.id === bossChallenge().getChallNpcId() && !isPassed;
    showStage(this, {
      icon: row.showIcon,
      name: row.name,
      isPassed,
      isSelected: row === bossChallenge().getSelectNpcData(),
      hasRed: false,
      select: () => {
        // The choice is locked while a fight runs. Otherwise `setNpcId` sends a message that
        // redraws the whole screen, so the tile needn't mark itself as selected.
        if (!fights().getFightService(FightCMD.CHALLENG_TRIAL).isFighting) bossChallenge().setNpcId(row.id);
      },
    });
  }
}

class ChallengeTrialSkillItem extends ChallengeTrialSkillItemBaseItem<SkillRow> {
  override dataChange({ icon, skillId, lv }: SkillRow): void {
    const tip = { skillId, skillLv: lv, heroId: -1, isConfig: true };
    this.x_icon.skin = icon;
    onTap(this.x_icon, () => views().addSmallPanel(makeView('HeroSkillTipsUi', tip)));
  }
}

/** The boss challenge, with a page that shows how the player stands, and one with the bosses. */
export class ChallengeTrial extends sceneView('ChallengeTrial/ChallengeTrial') {
  /**
   * Read once, when the view is made. `openFighView` sets the service's value to the bosses before
   * it opens the screen; later changes of page stay in this field.
   */
  #page = bossChallenge().viewType;
  /** The list of bosses has scrolled to the chosen one. After that, it stays where the player scrolls it. */
  #hasScrolled = false;
  readonly #tabs = new TabRow(family(this, 'x_s_titleBtn'), [this.x_showType_1, this.x_showType_2], {
    onChange: () => this.#show(),
  });

  override init(): void {
    this.x_f_l_timeLab.text = `${T.HUODONGSHIJIAN}:`;
    showTimeLeft(this.x_f_r_timeLab, this.activityId);
    // The ranking is looked up at each call and not kept, because `RankMsgCall` puts a new object
    // in place of the old one.
    untilTold(() => this.#ranking.pages.isTold, this.x_f_lab3, this.x_s_trialBox_b_Content);
    this.#show();
  }
  /**
   * The messages have to be subscribed to before the requests go out: with fresh state, `getMsg`
   * sends its message at once, and a later subscription would miss it.
   */
  override addViewHandler(): void {
    const { CHALLENGE_TRIAL_GET_MSG, CHALLENGE_TRIAL_RANK_GET_MSG, CHALLENGE_TRIAL_RUSH_SELECT } = MsgCMD;
    const { CHALLENGE_TRIAL_SUCCESS, CHALLENGE_TRIAL_DRAW_SUCCESS, ACTIVITY_STATE } = MsgCMD;
    this.addMessage(CHALLENGE_TRIAL_GET_MSG, CHALLENGE_TRIAL_RANK_GET_MSG, CHALLENGE_TRIAL_RUSH_SELECT);
    this.addMessage(CHALLENGE_TRIAL_SUCCESS, CHALLENGE_TRIAL_DRAW_SUCCESS, ACTIVITY_STATE);
    bossChallenge().getMsg();
    if (this.activityId) bossChallenge().rankings.getRankMsg(this.activityId);
  }
  /**
   * The message's content isn't needed, because the service stores a change before it tells of it.
   */
  override recvMsg(..._: Received): void {
    this.#show();
  }

  #show(): void {
    const isOverview = this.#page === page.overview;
    const left = bossChallenge().getChallengeNumber();
    this.x_box1.visible = this.x_title.visible = isOverview;
    this.x_s_type_2.visible = this.x_tabs.visible = !isOverview;
    // The overview shows this part whatever tab is chosen; on the page of bosses the tab decides.
    // The next line makes the other part its exact opposite, so one of the two is visible at a
    // time.
    this.x_showType_1.visible = isOverview || this.#tabs.chosen === this.x_showType_1;
    this.x_showType_2.visible = !this.x_showType_1.visible;
    this.x_lookRed.visible = bossChallenge().getLookRed();
    this.x_f_challengeRed.visible = bossChallenge().getChallengeNumberRed();
    this.x_f_challengeNum_r.text = String(left);
    paintEnough(this.x_f_challengeNum_r, left > 0);
    const row = bossChallenge().getSelectNpcData();
    if (isOverview) this.#showOverview();
    else if (row) this.#showBosses(row);
  }

  /**
   * Before the first reply, and without an activity, this is the shared empty ranking with rank 0.
   */
  get #ranking(): Ranking {
    return bossChallenge().rankings.total(this.activityId ?? 0);
  }
  /**
   * The second argument tells whether the player has fought in this activity at all, on whatever
   * day, so that rank 0 can be worded accordingly.
   */
  get #rankWords(): string {
    return rankWords(this.#ranking.rank, bossChallenge().getCnumber() > 0);
  }
  #showOverview(): void {
    const bosses = bossChallenge().getNewNpcData();
    const first = bosses[0];
    // Here the button leads on to the bosses, so it shows no matter what has been passed.
    this.#showPassed(false);
    this.x_f_lab2.text = digitalConversion(sumOf(bossChallenge().scores(), 'grade'));
    this.x_f_lab3.text = this.#rankWords;
    this.x_s_award.show(bossChallenge().rowsOf('activityChallengeRankConfig')[0]?.award, { merge: true });
    showSkeleton(this.x_f_boss1, first?.showNpc ?? '');
    // The second figure is the first boss of another type, as rows of the same type are one boss
    // in several difficulties. With the types 1, 1, 2 it is the third row.
    showSkeleton(this.x_f_boss2, bosses.find(({ type }) => type !== first?.type)?.showNpc ?? '');
  }

  #showBosses(row: BossRow): void {
    const scores = bossChallenge().scores();
    const power = digitalConversion(bossChallenge().countNpcPower(row.npc), true);
    const rows = bossChallenge().getNewNpcData();
    const isPassed = bossChallenge().getNewIsPass(row);
    EuiUtil.setListData(this.x_s_npcList, ChallengeTrialItem, rows);
    // Scrolls to the row before the chosen one, so that it stays in view too: index 3 gives 2, and
    // index 0 stays 0. The list has to have its data by then.
    if (!this.#hasScrolled) this.x_s_npcList.scrollTo(Math.max(0, rows.indexOf(row) - 1));
    this.#hasScrolled = true;
    this.#showPassed(isPassed);
    this.x_diff.skin = `ChallengeTrial/img_trial_diff_${row.difficulty}.png`;
    this.x_name.text = row.name;
    this.x_name.color = colourOf(row.difficulty);
    showSkeleton(this.x_s_heroDb, row.showNpc);
    this.x_fntRunTime.rushFntHBox(this.x_s_power, `z${power}`, FntCMD.FIGHT_RED, 'middle', 'center');
    this.x_s_award.show(row.award);
    this.x_2_title_2.text = row.text;
    this.x_showType_award.setData(bossChallenge().getSelectNpcSkill(row), ChallengeTrialSkillItem);

    // The three numbers widen from this difficulty to all difficulties of this boss, and then to
    // all bosses. With 10 and 20 points against this boss and 5 against another, the row with 20
    // shows 20, 30 and 35.
    this.x_s_mid_lab4.text = digitalConversion(gradeOf(scores, row));
    this.x_s_mid_lab5.text = digitalConversion(sumOf(scoresOf(scores, row.type), 'grade'));
    this.x_s_trialBox_t_Content.text = digitalConversion(sumOf(scores, 'grade'));
    this.x_s_trialBox_b_Content.text = this.#rankWords;
    // A victory sets the flag, and the first drawing of a boss uses it up, even if that boss is
    // passed and nothing moves. If it stayed set, each further message would start the animation
    // again.
    if (bossChallenge().isTween && !isPassed) this.#present();
    bossChallenge().setTween1();
  }
  #showPassed(isPassed: boolean): void {
    this.x_s_passImg.visible = isPassed;
    this.x_f_challengebtn.visible = this.x_s_challengeNumbox.visible = !isPassed;
  }
  /** Presents the next boss with an animation, after one was passed. */
  #present(): void {
    const plate = this.x_s_nameBg;
    // A redraw may come while the plate still moves, and two animations would pull at the same
    // scale and alpha. The last step ends at 1 for all three, which leaves the plate at its normal
    // look.
    TweenManager.removeByTarget(plate);
    TweenManager.get(plate)
      .to({ scaleX: 0.9, scaleY: 0.9, alpha: 0 }, 400)
      .to({ scaleX: 1.1, scaleY: 1.1, alpha: 0.8 }, 800)
      .to({ scaleX: 1, scaleY: 1, alpha: 1 }, 400);
  }

  override touchTapHandler({ target }: Touch): void {
    // Read at the tap, so that the ranking opens for the boss that is chosen now. Without a row, a
    // tap on that label does nothing; the record button passes no row and gets the total ranking.
    const row = bossChallenge().getSelectNpcData();
    if (target === this.x_f_challengebtn) this.#challenge();
    else if (target === this.x_explainBtn) showRules(T.CHALLENGETRIAL_LAB1);
    else if (target === this.x_recordBtn) views().addSmallPanel(makeView('ChallengeTrialRank', undefined));
    else if (target === this.x_lookBtn) views().addSmallPanel(makeView('ChallengeTrialLook'));
    else if (target === this.x_s_mid_lab3 && row) views().addSmallPanel(makeView('ChallengeTrialRank', row));
  }
  #challenge(): void {
    // Once the activity is over, `challengePlan` says so.
    if (this.#page === page.bosses || !bossChallenge().runOf()) bossChallenge().challengePlan();
    else {
      this.#page = page.bosses;
      // Has to come before `#show`, which reads the choice. Otherwise a passed boss would be
      // drawn, with the challenge button hidden.
      bossChallenge().dropPassedChoice();
      this.#show();
      const { isFighting } = fights().getFightService(FightCMD.CHALLENG_TRIAL);
      // A fight that still runs is brought back to the front, but after this tap has been dealt
      // with.
      if (isFighting) timer.callLater(this, this.#openFight);
    }
  }
  #openFight(): void {
    fights().openFight(FightCMD.CHALLENG_TRIAL);
  }

  /**
   * The animation would otherwise go on with a plate whose view is gone. Resetting the page lets
   * the screen open on the overview next time, unless a fight leads back to the bosses.
   */
  override removeViewHandler(): void {
    TweenManager.removeByTarget(this.x_s_nameBg);
    bossChallenge().viewType = page.overview;
  }
}
registerView('ChallengeTrial', ChallengeTrial);
