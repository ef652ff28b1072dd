/*
 * Shows the members, the applicants or the players to recruit in one pop-up, and lets the player
 * act on them. The kind of list, given as the window's data, picks a page that says what to fetch,
 * which message to wait for and which rows of `GuildHallService` to show. A row gets a person
 * together with that kind, works out the deeds for its two buttons and runs them on a tap. The
 * requests go through the hall service, whose data the window reads again on each redraw. A
 * smaller rank stands higher, both for the rows and for the pop-up of posts.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { EventId, Received } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { numberSetting } from '../../../core/settings.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Button } from '../../../engine/Button.ts';
import type { Touch } from '../../../engine/Node.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import type { AssociationMemberInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { ask } from '../../common/Question.ts';
import { shownPowerWords } from '../../common/shownPower.ts';
import { duty, dutyName, rankOfDuty } from './duty.ts';
import { answerTo, manage } from './GuildHallService.ts';
import { showHead, stateWords } from './memberRow.ts';

const hall = () => getInstance('GuildHallService');

/** The three lists that the pop-up can show. */
export const memberLists = { members: 1, applicants: 2, recruits: 4 } as const;
type ListKind = (typeof memberLists)[keyof typeof memberLists];

/**
 * The person's record has the same type in all three lists, so the row needs the kind beside it to
 * know which deeds apply.
 */
interface Listed {
  member: AssociationMemberInfo;
  kind: ListKind;
}
/**
 * What a button says and what it does, kept together so that the two can't drift apart. A missing
 * deed hides the button.
 */
interface Deed {
  words: string;
  act(): void;
}

/**
 * As long as the hall service has no post for the player, he counts as a plain member.
 */
const ownRank = (): number => rankOfDuty(hall().duty ?? duty.member);

/** What the player can do about somebody in the list, by the red button (`no`) and by the other one (`yes`). */
function deedsFor({ member, kind }: Listed, row: GuildMemberList): { no?: Deed; yes?: Deed } {
  // Renamed to `post`, because `duty` is the imported table of posts here.
  const { userId, name, duty: post } = member;
  if (kind === memberLists.recruits) {
    return {
      yes: { words: hall().invited.has(userId) ? T.GUILD_INVITED : T.GUILD_RECRUIT, act: () => hall().getre(userId) },
    };
  }
  if (kind === memberLists.applicants) {
    return {
      no: { words: T.GUILD_REFUSE, act: () => hall().answerApplicant(userId, answerTo.refuse) },
      yes: { words: T.GUILD_AGREE, act: () => hall().answerApplicant(userId, answerTo.agree) },
    };
  }
  // Nobody manages himself, or a member whose post isn't below his own.
  if (userId === getInstance('UserDataModel').user_id || rankOfDuty(post) <= ownRank()) return {};
  // With an own rank of 2, somebody of rank 3 gets both buttons, while those of rank 1 or 2 were
  // already sorted out above. The request is only prepared here: it goes out when the player says
  // yes to the question.
  const remove = () => hall().getmanage(manage.remove, userId);
  return {
    no: { words: T.GUILD_REMOVE, act: () => ask({ text: fillIn(T.GUILD_REMOVE_QUESTION, [name]), yes: remove }) },
    yes: { words: T.GUILD_APPOINT, act: () => row.openPosts() },
  };
}

class GuildMemberList extends sceneItem('Guild/GuildHall/GuildMemberList')<Listed> {
  /**
   * Holds the deeds that the buttons show at the moment, so a tap does what the label says. It is
   * empty until the row has data, and a tap then does nothing.
   */
  #deeds: { no?: Deed; yes?: Deed } = {};

  override dataChange(listed: Listed): void {
    const { member, kind } = listed;
    const { name, userId } = member;
    showHead(this.x_head, member);
    this.x_name.text = name;
    this.x_power.text = shownPowerWords(member);
    // The post is put in front for members only. Applicants and recruits show just their state.
    this.x_note.text = `${kind === memberLists.members ? `${dutyName(member.duty)}  ` : ''}${stateWords(member)}`;
    this.#deeds = deedsFor(listed, this);
    for (const [button, deed] of [
      [this.x_noBtn, this.#deeds.no],
      [this.x_yesBtn, this.#deeds.yes],
    ] as const) {
      // Visibility is set both ways, so a button that was hidden for one person comes back when
      // the row shows another.
      button.visible = deed !== undefined;
      button.label = deed?.words ?? '';
    }
    paintButton(this.x_yesBtn, kind === memberLists.recruits && hall().invited.has(userId) ? 'grey' : 'blue');
  }
  /** Opens the posts for the member, beside the button. */
  openPosts(): void {
    // The button's corner is turned into global coordinates because the pop-up has a coordinate
    // space of its own. `GuildDuty` turns them back into that space.
    const { x, y } = this.x_yesBtn.localToGlobal({ x: 0, y: 0 });
    getInstance('ViewControl').addSmallPanel(makeView('GuildDuty', { member: this.data.member, x, y }));
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_noBtn) this.#deeds.no?.act();
    else if (target === this.x_yesBtn) this.#deeds.yes?.act();
  }
}

/** The members, the applicants or the players to recruit, and what a leader does with them. */
export class GuildMember extends smallPanel('Guild/GuildHall/GuildMember')<ListKind> {
  /**
   * One entry for each kind of list; a new kind needs an entry here and a text in `#showCount`.
   * `load` and `rows` are functions, so they ask the hall service at the time of the call and also
   * see arrays that were replaced in the meantime.
   */
  readonly #pages: Record<
    ListKind,
    { title: string; event: EventId; empty: string; load(): void; rows(): readonly AssociationMemberInfo[] }
  > = {
    [memberLists.members]: {
      title: T.CHENGYUAN,
      event: MsgCMD.GUILD_MSGALL,
      empty: '',
      load: () => hall().getMsg(),
      rows: () => hall().MemberArr,
    },
    [memberLists.applicants]: {
      title: T.GUILD_APPLICANTS,
      event: MsgCMD.GUILD_APPLY,
      empty: T.GUILD_NO_APPLICANTS,
      load: () => hall().getApplyMsg(),
      rows: () => hall().applyArr,
    },
    [memberLists.recruits]: {
      title: T.GUILD_RECRUIT,
      event: MsgCMD.GUILD_REC_MSG,
      empty: T.GUILD_NO_RECRUITS,
      load: () => hall().getRecruitMsg(),
      rows: () => hall().recommendList,
    },
  };

  override initData(kind: ListKind): void {
    // `load` is called without its page object below. That works because the pages define it as an
    // arrow function, which doesn't use the page as `this`.
    const { title, empty, load } = this.#pages[kind];
    this.x_title.text = spaced(title);
    this.x_list.emptyText = empty;
    this.x_ignoreBtn.visible = kind === memberLists.applicants;
    // Shows the rows already known, then asks for new ones. The page's own message redraws them.
    this.#refresh();
    load();
  }
  override addViewHandler(): void {
    // The choice of messages depends on `this.data`, so the kind must be set before this runs.
    this.addMessage(this.#pages[this.data].event, MsgCMD.RUSH_PLAYER_POWER);
    // The number of members also changes when an applicant is taken in.
    if (this.data === memberLists.applicants) this.addMessage(MsgCMD.GUILD_MSGALL);
    // The count of recruited players and the label of an invited one can change while the list of
    // recruits stays the same, so this page listens to a second message.
    if (this.data === memberLists.recruits) this.addMessage(MsgCMD.GUILD_RECRUIT);
  }
  override recvMsg(...[cmd]: Received): void {
    // For applicants this message concerns only the count, and the rows stay untouched. On the
    // members' page the same message is the page's own and redraws everything.
    if (cmd === MsgCMD.GUILD_MSGALL && this.data === memberLists.applicants) this.#showCount();
    else this.#refresh();
  }
  #refresh(): void {
    const kind = this.data;
    const members = this.#pages[kind].rows();
    const rows = members.map((member): Listed => ({ member, kind }));
    EuiUtil.setListData(this.x_list, GuildMemberList, rows);
    this.#showCount();
  }
  #showCount(): void {
    const most = numberSetting('association_recruit_num');
    // All three texts are built on each call and one is picked. So the hall's level and numbers
    // must be readable on every page, not only on the one that shows them.
    this.x_countLab.text = {
      [memberLists.members]: fillIn(T.GUILD_MEMBERS, [hall().memberNum, hall().level.maxpeople]),
      [memberLists.applicants]: fillIn(T.GUILD_MEMBERS, [hall().memberNum, hall().level.maxpeople]),
      [memberLists.recruits]: fillIn(T.GUILD_RECRUITED, [hall().recruitNum, most]),
    }[this.data];
  }
  override touchTapHandler({ target }: Touch): void {
    // With no applicants there is nothing to ignore, and no request goes out.
    if (target === this.x_ignoreBtn && hall().applyArr.length) hall().ignoreApplicants();
  }
}
registerView('GuildMember', GuildMember);

/** The posts for a member, beside his row. A tap anywhere else closes it. */
export class GuildDuty extends smallPanel('Guild/GuildHall/GuildDuty', { isBackImg: false, isPlay: false })<{
  member: AssociationMemberInfo;
  x: number;
  y: number;
}> {
  override initData(): void {
    this.#place();
    // `i` starts at 0 and the posts at 1, so the first button stands for post 1 and the last for
    // post 4. The words must keep the same order as `#posts`.
    for (const [i, words] of [T.ZHANGMEN, T.FUZHANGMEN, T.JINGYING, T.CHENGYUAN].entries()) {
      const button = this.#posts[i]!;
      button.label = words;
      paintButton(button, this.#mayGive(i + 1) ? 'blue' : 'grey');
    }
  }
  /** Nobody gives a post above his own. */
  #mayGive(post: number): boolean {
    // With an own rank of 2, the buttons 2, 3 and 4 are blue and button 1 is grey. The tap handler
    // asks the same question, so a grey button gives nothing.
    return post >= ownRank();
  }
  /**
   * The order carries meaning: a button's place in this array plus one is the post that it gives.
   */
  get #posts(): readonly Button[] {
    return [this.x_btn1, this.x_btn2, this.x_btn3, this.x_btn4];
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.GUILD_MSGALL);
  }
  override recvMsg(): void {
    this.#place();
  }
  #place(): void {
    // The window's data holds the global point that the row measured, beside the member.
    const { x, y } = this.globalToLocal(this.data);
    this.x_box.pos(x, y);
  }
  override touchTapHandler({ target }: Touch): void {
    // `indexOf` gives -1 for a target that is no post button, so `post` becomes 0 and counts as
    // false below. A tap on the mask then closes the pop-up without giving anything, while a tap
    // on a grey button leaves it open.
    const post = this.#posts.indexOf(target as Button) + 1;
    if (post && !this.#mayGive(post)) return;
    if (post || target === this.maskImg) this.cost();
    if (post) this.#give(post);
  }
  /**
   * The posts below the leader's are given at once. Only the leader's waits for an answer, with
   * the same request behind it.
   */
  #give(post: number): void {
    const { userId, name } = this.data.member;
    const yes = () => hall().getmanage(manage.appoint, userId, post);
    // A guild has only one leader. If the player gives the post away, only the new leader can give it back.
    if (post === duty.leader) ask({ text: fillIn(T.GUILD_LEADER_QUESTION, [name]), yes });
    else yes();
  }
}
registerView('GuildDuty', GuildDuty);
