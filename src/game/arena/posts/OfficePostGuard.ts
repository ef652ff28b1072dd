/*
 * Shows who defends an official post, what bonuses the post has, and the steps that the player can
 * fight there. The service opens the panel with the defenders from the server's reply, while
 * holder, stars and tries are read from the service afresh on each message. A tap on a step goes
 * back to the service, which opens the line-up. If the holder changes while the panel is open, it
 * closes and asks for the post again, since its team would be out of date.
 */
import { MsgCMD } from '../../../core/events.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { numberSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import type { HeroInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { NpcConfig } from '../../battle/NpcConfig.ts';
import { nameWithServer } from '../../common/rankRow.ts';
import { shownPower } from '../../common/shownPower.ts';
import { showStars } from '../../common/stars.ts';
import type { HeroEntry } from '../rival/ArenaEmenyInfo1.ts';
import { ArenaHeroItem } from '../rival/cells.ts';
import { bonusAttributes, bonusesOf, type Difficulty, type Guard, HOLDER, type Post } from './rules.ts';
import { showPlayerHead } from './seat.ts';

/** How many guards have room in the row. */
const MOST_SHOWN = 7;

const posts = () => getInstance('OfficePostService');

interface Step extends Pick<Difficulty, 'id' | 'level_id' | 'difficulty'> {
  isDone: boolean;
  /** Whether this is the first step that isn't done. At his own post, the player has no next step. */
  isNext: boolean;
}

/** The post's difficulties, and then the fight for the post itself. */
function stepsOf(postId: number): Step[] {
  const isOwn = posts().getPlayerByGz(postId)?.userId === getInstance('UserDataModel').user_id;
  const guards = Table.getAll('postDifficultyConfig').filter(({ level_id }) => level_id === postId);
  // With 2 stars, the difficulties 1 and 2 are done and 3 is open. The fight for the post is last,
  // so it becomes the next step only when the guards' steps are done.
  const steps = [
    ...guards.map((row) => ({ ...row, isDone: row.difficulty <= posts().starsAt(postId) })),
    { id: HOLDER, level_id: postId, difficulty: 0, isDone: isOwn },
  ];
  const next = isOwn ? undefined : steps.find(({ isDone }) => !isDone);
  // Compares objects, not ids, so `next` must come from this same array, before the rows are
  // copied.
  return steps.map((step) => ({ ...step, isNext: step === next }));
}

class OfficePostGuardItem extends sceneItem('OfficePost/OfficePostGuardItem')<Step> {
  override dataChange({ id, difficulty, isDone, isNext }: Step): void {
    this.x_name.text = id === HOLDER ? T.POST_TAKE : fillIn(T.POST_DIFFICULTY, [difficulty]);
    this.x_stars.visible = id !== HOLDER;
    this.x_takeNote.visible = id === HOLDER;
    showStars(this.x_stars, difficulty);
    this.x_finTxt.visible = isDone;
    this.x_btn.visible = !isDone;
    this.x_red.visible = isNext && posts().getSyNum() > 0;
    paintButton(this.x_btn, isNext ? 'yellow' : 'blue');
  }
  override touchTapHandler({ target }: Touch): void {
    // Hands over the row's id, or `HOLDER`, and not the difficulty, which this item only displays.
    if (target === this.x_btn) posts().choose(this.data.id, this.data.level_id);
  }
}

/** A guard as a hero, so that a tap on him opens a hero's card. */
const entryOf = (guard: Guard): HeroEntry => ({
  hero: { heroId: guard.heroId, heroLv: guard.lv, userId: -1 },
  equip: [],
  heroAtt: guard,
});

interface Defence {
  config: Post;
  /** The holder's heroes; empty if the post has no holder, so that guards defend it. */
  heroList: readonly HeroInfo[];
  fightNum: number;
}

/** Who defends a post, and the fights for it. */
export class OfficePostGuard extends smallPanel('OfficePost/OfficePostGuard')<Defence> {
  #holderId: number | undefined;

  override initData(defence: Defence): void {
    // Must be set before `recvMsg`, which compares it with the present holder and could otherwise
    // take the first drawing for a change.
    this.#holderId = posts().getPlayerByGz(defence.config.id)?.userId;
    this.x_leaderTitle.skin = defence.config.titleShow;
    this.#showTeam(defence);
    this.#showBonuses(defence.config);
    this.recvMsg();
    // Comes after `recvMsg` has filled the list. Aims one step above the next one: for the index 3
    // it scrolls to 2. If there is no next step, -1 becomes -2 and then 0.
    this.x_list2.scrollTo(Math.max(0, stepsOf(defence.config.id).findIndex(({ isNext }) => isNext) - 1));
  }
  #showTeam({ config, heroList, fightNum }: Defence): void {
    const guards = Object.values(posts().getNpcByStar(HOLDER, config.id) ?? {});
    const holderId = posts().getPlayerByGz(config.id)?.userId;
    const team = heroList.length ? heroList.map((hero) => ({ hero })) : guards.slice(0, MOST_SHOWN).map(entryOf);
    // A `shownPower` of 0 falls back on the guards' sum. That counts guards beyond the row's
    // limit, too: of nine, seven are drawn and nine are added up.
    const power = shownPower(holderId, fightNum) || guards.reduce((sum, guard) => sum + NpcConfig.getPower(guard), 0);
    EuiUtil.setListData(this.x_list1, ArenaHeroItem, team);
    this.x_fntRunTime.rushFntHBox(this.x_powerBox, digitalConversion(power, true), FntCMD.POWER);
  }
  #showBonuses(post: Post): void {
    // Filters before the places are given out, so a bonus of 0 leaves no gap: with the values 0, 5
    // and 3, the places show 5 and 3. A third positive one isn't shown.
    const bonuses = bonusesOf(post).filter(({ val }) => val > 0);
    for (const place of [1, 2] as const) {
      const bonus = bonuses[place - 1];
      this[`x_bonus${place}`].visible = bonus !== undefined;
      if (!bonus) continue;
      this[`x_bonusIcon${place}`].skin = `PublicImage/attIcon/img_icon_${bonus.str}.png`;
      // The names are looked up in the order of `bonusAttributes`; an attribute that isn't listed
      // there gives the index -1 and an empty name.
      this[`x_bonusName${place}`].text = T.OFFICEPOST3[bonusAttributes.indexOf(bonus.str)] ?? '';
      this[`x_bonusValue${place}`].text = `${bonus.val}%`;
    }
  }

  override addViewHandler(): void {
    this.addMessage(MsgCMD.OFFICEPOST_GETMSG, MsgCMD.OFFICEPOST_BUYFIGHTCOUNT, MsgCMD.OFFICEPOST_FIGHT);
  }
  override recvMsg(): void {
    const { id } = this.data.config;
    const holder = posts().getPlayerByGz(id);
    // The team may have come before the server has told who holds the post.
    if (this.data.heroList.length) this.#holderId ??= holder?.userId;
    // Equal ids, or no holder before and after, redraw the panel in place. If guards defended the
    // post and somebody has taken it since, undefined meets an id and the panel opens again.
    if (holder?.userId !== this.#holderId) {
      // The post has another holder now, who defends it with another team: opens anew with that.
      this.cost();
      // The reply to this opens the new panel, so the rest of the method is skipped for the old
      // one.
      posts().fightInfo(id);
      return;
    }
    this.x_name.text = holder ? nameWithServer(holder) : T.ARENA_LAB3;
    showPlayerHead(this.x_headIcon, holder);
    // Bought tries can lift the first number above the second, such as 7/5 with five free tries
    // and two bought.
    this.x_tries.text = `${posts().getSyNum()}/${numberSetting('post_war_num')}`;
    paintEnough(this.x_tries, posts().getSyNum() > 0);
    EuiUtil.setListData(this.x_list2, OfficePostGuardItem, stepsOf(id));
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_addBtn) posts().numView();
    else if (target === this.x_recordBtn) posts().warReport(this.data.config.id);
  }
}
registerView('OfficePostGuard', OfficePostGuard);
