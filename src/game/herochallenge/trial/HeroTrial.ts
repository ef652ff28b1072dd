/*
 * Shows the hero trial on one view with two pages: an introduction with the total awards, then the
 * bosses of the day. HeroTrialService holds the chosen boss, the passed ones and the day, while
 * the view keeps only which page it is on. A tap changes the service or opens a panel; the service
 * answers with a message, and recvMsg draws the current page anew from the service. The challenge
 * button first turns the page, and on the second page leads to the line-up. When the trial is
 * over, the view goes back to the city.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { textSetting } from '../../../core/settings.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { Contents } from '../../../ui/Contents.ts';
import { CITY } from '../../../ui/mainViews.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { showTimeLeft } from '../../activity/page.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { countdown } from '../../common/countdown.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';
import { showRules } from '../../lead/showLead.ts';
import { showStage } from '../stageTile.ts';
import { page, type TrialRow } from './HeroTrialService.ts';

const TIP_CLOSED = 174;
const ON_DARK = 1;

const trial = () => getInstance('HeroTrialService');
const fights = () => getInstance('FightControl');
const views = () => getInstance('ViewControl');

/**
 * One tile in the list of difficulties. It keeps nothing itself: passed, selected and red dot are
 * read from the service each time the row is set, so the list must be set again after a change.
 */
class HeroTrialItem extends sceneItem('HeroTrial/HeroTrialItem')<TrialRow> {
  override dataChange({ id, difficulty, showIcon }: TrialRow): void {
    this.x_name.color = Contents.nameColour(difficulty, ON_DARK);
    showStage(this, {
      icon: showIcon,
      name: T.TRIAL_LAB5[difficulty] ?? '',
      isPassed: trial().getIsPass(id),
      isSelected: trial().getNpcData()?.id === id,
      hasRed: trial().waitingOf()?.id === id,
      // The tile isn't redrawn here. setNpcId sends HERO_TRIAL_RUSH_SELECT, on which the page
      // draws the whole list and the boss again.
      select: () => trial().setNpcId(id),
    });
  }
}

/** The hero trial: what it is about, and the bosses of the day. */
export class HeroTrial extends sceneView('HeroTrial/HeroTrial') {
  /**
   * Read once, when the view is made. After a fight or a replay the service has set its view type
   * to the difficulties, so the new view skips the introduction.
   */
  #page: number = trial().getViewType();

  override init(): void {
    // Must come before #show, which draws the chosen boss. A page that comes back keeps the
    // choice; one newly opened drops it unless a replay has just ended.
    if (!this.comesBack) trial().forgetChoice();
    this.x_title.text = T.TRIAL_LAB1;
    this.x_explain.text = T.TRIAL_LAB2;
    this.x_timeLab1.text = T.HUODONGTIME;
    showTimeLeft(this.x_time1, this.activityId);
    countdown(this.x_time2, () => TimeUtil.getTimeToZeroPoint());
    this.#show();
    // A fight in the background is shown again once this page is open, because the fight's end leads back to it.
    if (fights().getFightService(FightCMD.HERO_TRIAL).isFighting) timer.callLater(this, this.#openFight);
  }
  #openFight(): void {
    fights().openFight(FightCMD.HERO_TRIAL);
  }
  /**
   * The events are registered before getMsg asks for the state, so that its answer finds the page
   * listening. Until then the page shows what the service already knows.
   */
  override addViewHandler(): void {
    const { HERO_TRIAL_GET_MSG, HERO_TRIAL_RUSH_SELECT, HERO_TRIAL_DRAW_SUCCESS, HEROES_TRIAL_OVER } = MsgCMD;
    this.addMessage(HERO_TRIAL_GET_MSG, HERO_TRIAL_RUSH_SELECT, HERO_TRIAL_DRAW_SUCCESS, HEROES_TRIAL_OVER);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
    trial().getMsg();
  }
  /**
   * The end of the trial closes small panels too, as the awards or the records may lie over the
   * page. Any other event means a full redraw.
   */
  override recvMsg(...[event]: Received): void {
    if (event === MsgCMD.HEROES_TRIAL_OVER) {
      views().removeSmallPanel();
      views().removePanel('HeroTrialService');
      views().setMainView(CITY);
    } else this.#show();
  }

  #show(): void {
    const isIntro = this.#page === page.intro;
    this.x_intro.visible = isIntro;
    this.x_daily.visible = !isIntro;
    if (isIntro) this.#showIntro();
    else this.#showDay();
  }
  /**
   * The challenge button, the passed stamp, the list and the look label serve both pages, so each
   * page sets them for itself. The dot here also counts claimable awards, unlike the one beside a
   * boss.
   */
  #showIntro(): void {
    this.x_passImg.visible = false;
    this.x_challengeBtn.visible = true;
    this.x_challengeRed.visible = trial().redHandler();
    this.x_look.text = T.TRIAL_LAB3;
    this.x_list.show(textSetting('activity_trial_awards'));
  }
  #showDay(): void {
    this.x_timeLab2.text = fillIn(T.TRIAL_DAY_LEFT, [trial().getDay()]);
    this.x_lookRed.visible = trial().getLookRed();
    this.x_look.text = T.TRIAL_AWARD;
    EuiUtil.setListData(this.x_npcList, HeroTrialItem, trial().getDataByDay());
    // There is no row while the day has no bosses in the table, as with day 0 before the server
    // has answered. The boss part is then left alone.
    const row = trial().getNpcData();
    if (row) this.#showBoss(row);
  }
  #showBoss({ id, difficulty, name, award, showNpc, npc }: TrialRow): void {
    const isPassed = trial().getIsPass(id);
    this.x_diff.skin = `HeroTrial/img_trial_diff_${difficulty}.png`;
    this.x_name.text = name;
    this.x_list.show(award);
    showSkeleton(this.x_heroDb, showNpc);
    const power = digitalConversion(trial().countNpcPower(npc), true);
    this.x_fntRunTime.rushFntHBox(this.x_power, `z${power}`, FntCMD.FIGHT_RED, 'middle', 'center');
    this.x_passImg.visible = isPassed;
    this.x_challengeBtn.visible = !isPassed;
    // The dot belongs to the one difficulty that waits. If difficulty 2 waits and the player
    // selects 3, the button has no dot.
    this.x_challengeRed.visible = trial().waitingOf()?.id === id;
    this.#showFirst(id);
  }
  /**
   * Until somebody has passed the difficulty today there is no first player: the head then gets an
   * empty picture on another ground, and a stock text takes the place of the name.
   */
  #showFirst(id: number): void {
    const first = trial().getSkillData(id);
    const head = first ? getInstance('LeadActorService').getHeadImage(first.fashion, first.sexId) : '';
    const ground = first ? 'PublicImage/img_head_bg.png' : 'PublicImage/img_wenHao.png';
    this.x_headRunTime.initHead(head, first?.frameId ?? 0, false, undefined, undefined, ground);
    this.x_skillName.text = first?.niceName ?? T.ARENA_LAB3;
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_challengeBtn) this.#challenge();
    else if (target === this.x_explainBtn) showRules(T.TRIAL_LAB4);
    else if (target === this.x_recordBtn) this.#showRecords();
    else if (target === this.x_lookBtn) views().addSmallPanel(makeView('HeroTrialLook'));
    else if (target === this.x_killBg) {
      // A tap on the first player's box does nothing while nobody has passed the selected
      // difficulty.
      const first = trial().getSkillData(trial().getNpcData()?.id ?? 0);
      if (first) getInstance('FriendService').targetUser(first.userId);
    }
  }
  /**
   * One button, two meanings. On the introduction it turns the page if the activity is running. On
   * the difficulties it goes to arrange, and the run is checked again in challengePlan, since it
   * may end while the player sets his line-up.
   */
  #challenge(): void {
    if (this.#page === page.difficulties) trial().arrange();
    else if (!trial().runOf(this.activityId)) TipsControl.showById(TIP_CLOSED);
    else {
      this.#page = page.difficulties;
      this.#show();
    }
  }
  /**
   * A replay that still runs is opened again in place of the list of records.
   */
  #showRecords(): void {
    const replay = FightCMD.HERO_TRIAL_RECORD;
    if (fights().getFightService(replay).isFighting) fights().openFight(replay);
    else views().addSmallPanel(makeView('HeroTrialRecord'));
  }
}
// The service hands this same name to its base class, so both must change together.
registerView('HeroTrial', HeroTrial);
