/** The pop-ups of the dream chapters: a gate, the player's fights, and the blessing. */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime } from '../../../core/timeFormats.ts';
import type { Label } from '../../../engine/Label.ts';
import type { List } from '../../../engine/List.ts';
import type { Touch } from '../../../engine/Node.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { showChanges } from '../../common/attributeChange.ts';
import type { DreamRecord, WishRise } from './DreamFights.ts';
import { type DreamChapter, wishRow } from './dream.ts';

/** The date format with month, day, hour and minute. */
const MONTH_TO_MINUTE = 4;

const memory = () => getInstance('HeroMemoryService');
/**
 * Looked up at each call, so the service need not be registered yet when this module loads.
 */
const dream = () => memory().dream;

/** A chapter of the dream. The next one is fought; cleared ones give their awards again without a fight. */
export class DreamWithRobChallengeSmall extends smallPanel('HeroMemory/DreamWithRobChallengeSmall')<DreamChapter> {
  /**
   * Draws through `recvMsg`, which reads `this.data`, so opening and later progress take the same
   * path.
   */
  override initData(): void {
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.HEROMEMORY_GETMSG);
  }
  /**
   * Runs again while the pop-up is open. If the chapter has been cleared meanwhile, the same
   * pop-up turns from the first award and a fight to the sweep and its award.
   */
  override recvMsg(): void {
    const { id, firstWarAward, fastWarAward } = this.data;
    this.x_name.text = fillIn(T.MEMORY_CHAPTER, [id]);
    this.x_title.text = this.#isCleared ? T.MEMORY_SWEEP_AWARD : T.MEMORY_FIRST_AWARD;
    this.x_list.show(this.#isCleared ? fastWarAward : firstWarAward);
    this.x_left.text = fillIn(T.MEMORY_DREAM_STATUS, [memory().state.dreamChallengeNum]);
    this.x_challengeBtn.label = this.#isCleared ? T.MEMORY_SWEEP : T.TIAOZHAN;
    this.x_challengeRed.visible = !this.#isCleared && dream().hasChallenge();
  }
  get #isCleared(): boolean {
    // Chapters are cleared in order, so one number is enough: with a `passRecord` of 5, chapter 5
    // is swept and chapter 6 is fought.
    return this.data.id <= memory().state.passRecord;
  }
  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_challengeBtn) return;
    // The sweep is told its chapter, but the fight takes none: it goes by the player's progress.
    // The pop-up must therefore be opened for a cleared chapter or for the next one, or the fight
    // would not be that of the chapter on show.
    if (this.#isCleared) dream().quickFight(this.data.id);
    else getInstance('HeroMemoryFightService').fightDreamStart();
  }
}
registerView('DreamWithRobChallengeSmall', DreamWithRobChallengeSmall);

class DreamWithRobChallengeRecordItem extends sceneItem('HeroMemory/DreamWithRobChallengeRecordItem')<DreamRecord> {
  /**
   * The records are the player's own, so name, head and frame come from his present data and not
   * from the record.
   */
  override dataChange({ time, passId }: DreamRecord): void {
    const user = getInstance('UserDataModel');
    this.x_headIcon.initHead(user.getMyHead(), user.dressHeadFrame);
    this.x_name.text = user.petName;
    this.x_power.text = fillIn(T.MEMORY_RECORD_CHAPTER, [passId]);
    this.x_time.text = alltime(time, false, MONTH_TO_MINUTE);
    // `time` serves as the key of a record: the first button asks for its report with it, and the
    // second one replays the fight.
    onTap(this.x_btn1, () => dream().getDreamRecordDataMsg(time));
    onTap(this.x_btn2, () => dream().playDreamFightData(time));
  }
}

export class DreamWithRobChallengeRecord extends smallPanel('HeroMemory/DreamWithRobChallengeRecord')<
  readonly DreamRecord[]
> {
  /**
   * Shows the records in the order in which they are handed over. It listens to no message, so a
   * fight that ends later doesn't appear until the pop-up is opened again.
   */
  override initData(records: readonly DreamRecord[]): void {
    EuiUtil.setListData(this.x_list, DreamWithRobChallengeRecordItem, records);
  }
}
registerView('DreamWithRobChallengeRecord', DreamWithRobChallengeRecord);

/**
 * The nodes that both pop-ups of the blessing have in common, so that each can pass itself to
 * `showWish`.
 */
interface WishNodes {
  x_txt1: Label;
  x_list1: List;
  x_txt2: Label;
  x_list2: List;
}

/** Shows what two levels of the blessing add to all heroes, and to one of them. `to` may be above the highest level. */
function showWish(view: WishNodes, from: number, to: number): void {
  // A level without a row gives undefined, which happens at both ends: before the first level and
  // above the highest.
  const [now, next] = [wishRow(from), wishRow(to)];
  // The two sides treat an absent row differently. `now` falls back to 0, but `next` stays
  // undefined, and that is how `showChanges` comes to show "MAX". A 0 there would read as a real
  // value.
  const change = (
    name: string,
    sign: string,
    key: 'hp' | 'atk' | 'certainHpPercent' | 'certainAtkPercent',
    unit = '',
  ) => ({
    name,
    icon: `image/attIcon/${sign}.png`,
    now: now?.[key] ?? 0,
    next: next?.[key],
    topWords: 'MAX',
    unit,
  });
  // The hero is the one of the level to come. At the highest level there is none, so the present
  // row names him.
  const hero = Table.get('heroConfig', (next ?? now)?.certainHero ?? 0);
  view.x_txt1.text = T.MEMORY_WISH_ALL;
  view.x_txt2.text = fillIn(T.MEMORY_WISH_HERO, [hero?.name ?? '']);
  showChanges(view.x_list1, [change(T.MEMORY_HP, 'hp', 'hp'), change(T.MEMORY_ATK, 'atk', 'atk')]);
  showChanges(view.x_list2, [
    change(T.MEMORY_HP, 'hp', 'certainHpPercent', '%'),
    change(T.MEMORY_ATK, 'atk', 'certainAtkPercent', '%'),
  ]);
}

export class DreamWithRobWish extends smallPanel('HeroMemory/DreamWithRobWish') {
  override initData(): void {
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.HEROMEMORY_GETMSG);
  }
  override recvMsg(): void {
    const { wishLv } = memory().state;
    this.x_now.text = fillIn(T.MEMORY_WISH_LEVEL, [wishLv]);
    // The table names the level that follows. Where the present level has no row, the next number
    // is taken, so 0 leads to 1.
    showWish(this, wishLv, wishRow(wishLv)?.nextLv ?? wishLv + 1);
  }
}
registerView('DreamWithRobWish', DreamWithRobWish);

export class DreamWithRobWishSuccess extends smallPanel('HeroMemory/DreamWithRobWishSuccess')<WishRise> {
  /**
   * Both levels come with the data and stay fixed, so a further rise doesn't alter what this
   * pop-up tells.
   */
  override initData({ from, to }: WishRise): void {
    this.x_name1.text = from + T.JI;
    this.x_name2.text = to + T.JI;
    showWish(this, from, to);
  }
}
registerView('DreamWithRobWishSuccess', DreamWithRobWishSuccess);
