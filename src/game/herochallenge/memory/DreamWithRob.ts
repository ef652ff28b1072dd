import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { showTimeLeft } from '../../activity/page.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { showRules } from '../../lead/showLead.ts';
import { chapterToFight, type DreamChapter, isLastChapter, nextAfter } from './dream.ts';
import { dreamLineup } from './lineups.ts';
import { showRanks } from './ranks.ts';

/** The x of the gates: odd chapters stand on the right of the way, even ones on the left. */
const SIDES = { right: 310, left: 40 } as const;

const memory = () => getInstance('HeroMemoryService');
const views = () => getInstance('ViewControl');

/** The awards for damage stand on the last chapter's screen. To claim one, the player enters it before its time, too. */
const leadsToAward = (id: number): boolean => isLastChapter(id) && memory().dream.hasAward();

/** Opens a chapter's pop-up. The last chapter has a screen of its own. */
function enterDream(chapter: DreamChapter): void {
  if (memory().hasEnded()) return;
  const lock = memory().lockOfDream(chapter);
  if (lock && !leadsToAward(chapter.id)) TipsControl.show(lock);
  else if (isLastChapter(chapter.id)) views().addPanel('DreamWithRobChallengeLastControl');
  else views().addSmallPanel(makeView('DreamWithRobChallengeSmall', chapter));
}

/** A gate on the way. The uppermost one has no chapter, and tells that the dream goes on. */
interface Gate {
  id: number;
  chapter?: DreamChapter;
}

class DreamWithRobView extends sceneItem('HeroMemory/DreamWithRobView')<Gate> {
  override dataChange({ id, chapter }: Gate): void {
    const { passRecord } = memory().state;
    const lock = chapter ? memory().lockOfDream(chapter) : T.MEMORY_DREAM_GOES_ON;
    this.x_gate.x = id % 2 ? SIDES.right : SIDES.left;
    this.x_icon.skin = `HeroMemory/dreamGate${lock ? 'Closed' : ''}.png`;
    this.x_chapter.text = fillIn(T.MEMORY_CHAPTER, [id]);
    this.x_tips.text = lock;
    this.x_clean.visible = chapter !== undefined && id <= passRecord && !isLastChapter(id);
    this.x_red.visible = (!lock && id === nextAfter(passRecord)) || leadsToAward(id);
    onTap(this.x_icon, chapter && (() => enterDream(chapter)));
  }
}

/** The dream chapters. */
export class DreamWithRob extends sceneView('HeroMemory/DreamWithRob') {
  override init(): void {
    showTimeLeft(this.x_time2, memory().memoryId);
    this.recvMsg();
    const index = lastFirst().findIndex(({ id }) => id === chapterToFight(memory().state.passRecord));
    // One row too high on purpose: `gates` has one more at the top, so the gate after the next chapter shows, too.
    this.x_panel.scrollTo(Math.max(0, index));
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.HEROMEMORY_GETMSG);
    this.addMessage(MsgCMD.DREAMWITHROB_GET_RANK);
    getInstance('HeroMemoryRankService').getRank();
  }
  override recvMsg(): void {
    const { dreamChallengeNum, wishLv } = memory().state;
    this.x_cha2.text = dreamChallengeNum;
    this.x_fntRunTime.rushFntHBox(this.x_fnt, wishLv, FntCMD.DISCOUNT, 'middle', 'center');
    this.x_challengeRed.visible = memory().dream.mayFight();
    showRanks(this);
    EuiUtil.setListData(this.x_panel, DreamWithRobView, gates());
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_wishBtn) views().addSmallPanel(makeView('DreamWithRobWish'));
    else if (target === this.x_recordBtn) this.#showRecords();
    else if (target === this.x_tipBtn) showRules(T.MEMORY_DREAM_RULES);
    else if (target === this.x_buzhen) arrange();
    else if (target === this.x_challengeBtn) this.#enterNext();
  }
  #showRecords(): void {
    const battles = getInstance('FightControl');
    const replay = FightCMD.HEROMEMORY_DREAMWITHROB_RECORD;
    if (battles.getFightService(replay).isFighting) battles.openFight(replay);
    else memory().dream.getDreamRecordMsg();
  }
  #enterNext(): void {
    const next = lastFirst().find(({ id }) => id === chapterToFight(memory().state.passRecord));
    if (next) enterDream(next);
  }
}
registerView('DreamWithRob', DreamWithRob);

/** The chapters as the list has them, with the first one at the bottom. */
const lastFirst = (): DreamChapter[] => [...Table.getAll('dreamChapterConfig')].reverse();

const gates = (): Gate[] => {
  const chapters = lastFirst().map((chapter): Gate => ({ id: chapter.id, chapter }));
  return [{ id: (chapters[0]?.id ?? 0) + 1 }, ...chapters];
};

/** Opens the line-up without a fight to follow. */
function arrange(): void {
  const battles = getInstance('FightControl');
  const type = FightCMD.HEROMEMORY_DREAMWITHROB;
  if (battles.getFightService(type).isFighting) battles.openFight(type);
  else views().addPanel('AdChallengeControl', dreamLineup);
}

export class DreamWithRobControl extends BaseControl<DreamWithRob> {
  constructor() {
    super('DreamWithRob');
  }
}
register('DreamWithRobControl', DreamWithRobControl);
