/*
 * Draws the main screen of the camp trial from what the service holds, and sends the player's taps
 * back to it. Messages from the service lead to `recvMsg`, which redraws everything, while a timer
 * renews the countdown and lets the service notice the end of a round. The view itself remembers
 * only the chapter to scroll to, the chapter whose awards are open, and the round whose ranking
 * was requested. As long as no round is known, most of the screen is left undrawn and taps do
 * nothing.
 */
import { MsgCMD } from '../../core/events.ts';
import type { Received } from '../../core/Message.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../core/registry.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { time } from '../../core/timeFormats.ts';
import type { Touch } from '../../engine/Node.ts';
import { showAward } from '../../game/common/AwardStrip.ts';
import { LianYuCampBwAwardItem1BaseItem, LianYuCampItem1BaseItem } from '../../ui/cells.ts';
import { fillIn } from '../../ui/TipsControl.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import { sceneView } from '../../ui/views/scenes.ts';
import { awardBarWidth, awardsOf, type CampAward, levelOf, trialName } from './camps.ts';
import type { Chapter, LianYuTrialCampInfo } from './LianYuTrialCampInfo.ts';

const trial = () => getInstance2('LianYuTrialCampService');

/**
 * A chapter as the list needs it: with its marks, and with the callback that opens its awards.
 */
interface ChapterRow extends Chapter {
  isChosen: boolean;
  hasRed: boolean;
  choose(): void;
}

const WORDS: Record<Chapter['state'], string> = {
  passed: T.CAMP_FLOOR_PASSED,
  current: T.CAMP_FLOOR_CURRENT,
  ahead: T.CAMP_FLOOR_AHEAD,
};

class LianYuCampItem1 extends LianYuCampItem1BaseItem<ChapterRow> {
  override dataChange({ nowChapter, reached, last, state, isChosen, hasRed, choose }: ChapterRow): void {
    this.x_name.text = fillIn(T.CAMP_FLOOR, [nowChapter]);
    // Both numbers are offered to each text: a passed chapter has `reached` equal to `last`, one
    // that lies ahead has 0.
    this.x_state.text = fillIn(WORDS[state], [reached, last]);
    this.x_select.visible = isChosen;
    this.x_passed.visible = state === 'passed';
    this.x_lock.visible = state === 'ahead';
    this.x_red.visible = hasRed;
    onTap(this.x_bg, choose);
  }
}

class LianYuCampBwAwardItem1 extends LianYuCampBwAwardItem1BaseItem<CampAward> {
  override dataChange(row: CampAward): void {
    // The state isn't part of the row but is read at drawing time, so a redraw after a claim shows
    // the new one.
    const state = trial().awardState(row);
    showAward(this.x_icon, row.award);
    this.x_level.text = `${T.DI}${row.level}${T.GUAN}`;
    this.x_got.visible = state === 'claimed';
    this.x_claim.visible = this.x_red.visible = state === 'claimable';
    onTap(this.x_claim, () => trial().getAward(row));
  }
}

/** The camp trial: the open camp with its chapters, the awards of one of them, and the way into a run. */
export class LianYuCampTrial extends sceneView('LianYuTrial/LianYuCampTrial') {
  /** The chapter to which the list scrolls. */
  #home = 1;
  /** The chapter whose awards are shown. */
  #chapter = 1;
  /** The round whose ranking was asked for. */
  #round: LianYuTrialCampInfo | undefined;

  /**
   * The chapter has to be settled first, because `#show` draws the awards of `#chapter`.
   */
  override init(): void {
    this.#goHome();
    this.#show();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.LIANYUTRIAL_CAMP_GETMSG);
    this.addMessage(MsgCMD.LIANYUTRIAL_CAMP_GET_AWARD);
    this.addMessage(MsgCMD.LIANYUTRIAL_GETRANKMSG);
    this.addMessage(MsgCMD.LIANYUTRIAL_GETSUPPORTMSG);
    TimeUtil.addTimer(this);
    // Set before `getAllMsg`, which asks for this round's ranking itself. `recvMsg` then asks only
    // when another round arrives. If none is known yet, the first one to arrive counts as another.
    this.#round = trial().campInfo;
    trial().getAllMsg();
  }
  override recvMsg(...[event]: Received): void {
    const { campInfo } = trial();
    // A claimed award doesn't move the player: after the last claim in chapter 2 the screen stays
    // there, although `#goHome` might now choose another chapter. It must also run before `#round`
    // is replaced below, because it compares the two to detect a new round.
    if (event === MsgCMD.LIANYUTRIAL_CAMP_GETMSG) this.#goHome();
    this.#show();
    if (!campInfo || campInfo === this.#round) return;
    this.#round = campInfo;
    trial().boardOf(campInfo.id).getRankMsg();
  }
  upDate(): void {
    const { campInfo } = trial();
    if (campInfo) this.x_time1.text = time(campInfo.nextStartTime);
    // Safe to repeat each second, because the service remembers that it has already asked.
    trial().secondFreshMethod();
  }

  /**
   * The red dots come first, since friends' heroes and the awards have states even without a
   * round. Everything after the early return needs one.
   */
  #show(): void {
    const { campInfo, support } = trial();
    this.x_friendRed2.visible = support.getFriendSupportRed() || support.getMySupportRed();
    this.x_awardRed2.visible = trial().getAwardRed();
    this.x_title.text = campInfo ? trialName(campInfo.id) : '';
    if (!campInfo) return;
    const { name, level } = trial().boardOf(campInfo.id).getViewShowRank();
    this.x_rankName.text = name;
    this.x_rankLevel.text = level;
    this.x_bgTop2.skin = `LianYuTrial/camp${campInfo.id}.jpg`;
    this.x_time1.text = time(campInfo.nextStartTime);
    this.x_time2.text = campInfo.getNextRace();
    this.#showChapters(campInfo);
  }
  /** Goes to the present chapter, or if all are passed, to the first one with an award to claim. */
  #goHome(): void {
    const { campInfo } = trial();
    if (!campInfo) return;
    const claimable = awardsOf(campInfo.id).find((it) => trial().awardState(it) === 'claimable');
    // With all levels passed and the first claimable award in chapter 2, home is 2; with nothing
    // left to claim it is 1.
    const home = campInfo.getIsAllPass() ? (claimable?.chapter ?? 1) : campInfo.chapter;
    // While a run goes on in the background, the player may look at another chapter.
    if (home !== this.#home || campInfo !== this.#round) this.#chapter = home;
    // Updated even if the open chapter stays as it is, so the next call compares with the latest
    // progress.
    this.#home = home;
  }
  /**
   * Draws the chapter list and the awards of the chosen chapter. The list position follows
   * `#home`, not the choice: home 3 gives index 1, which is chapter 2, and home 1 is held at index
   * 0.
   */
  #showChapters(campInfo: LianYuTrialCampInfo): void {
    const chosen = this.#chapter;
    const awardsIn = (chapter: number) => awardsOf(campInfo.id).filter((it) => it.chapter === chapter);
    const rows = campInfo.getCampByTierAndType().map((chapter) => ({
      ...chapter,
      id: chapter.nowChapter,
      isChosen: chapter.nowChapter === chosen,
      hasRed: awardsIn(chapter.nowChapter).some((it) => trial().awardState(it) === 'claimable'),
      // Redraws from the same round without asking the server, as all awards are known from the
      // tables.
      choose: () => {
        this.#chapter = chapter.nowChapter;
        this.#showChapters(campInfo);
      },
    }));
    const awards = awardsIn(chosen);
    // Keeps the chapter before `#home` in sight, too.
    this.x_listLevel2.nowDataIndex = Math.max(0, this.#home - 2);
    this.x_listLevel2.setData(rows, LianYuCampItem1);
    this.x_awardTitle.text = fillIn(T.CAMP_FLOOR_AWARDS, [chosen]);
    this.x_listAward2.setData(awards, LianYuCampBwAwardItem1);
    // Measured against the last level ever passed, not the level fought next, which falls back to
    // the start of the chapter when a run is over.
    this.x_ProgressT.width = awardBarWidth(awards, chosen, levelOf(campInfo.getEndPassId()));
  }

  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    // Holds for every button, also for those that only open a panel.
    if (!trial().campInfo) return;
    if (target === this.x_challengeBtn2) trial().challenge();
    else if (target === this.x_clickDetails) views.addSmallPanel(makeView('LianYuInfernalCampRank'));
    else if (target === this.x_lookAwardBtn || target === this.x_bgFirA)
      views.addSmallPanel(makeView('LianYuCampAward'));
    else if (target === this.x_friendBtn) views.addSmallPanel(makeView('LianYuSupport', trial().support));
    else if (target === this.x_tipBtn) views.addSmallPanel(makeView('PublicExplainPanel', T.LIANYUTRIALCAMP1));
  }
}
registerView('LianYuCampTrial', LianYuCampTrial);
