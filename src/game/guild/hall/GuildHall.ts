/*
 * Shows the guild's card and members, and a fan of buttons that depends on the player's post. The
 * view reads its data from `GuildHallService` and asks it for news when it opens and when a new
 * day begins. `GUILD_MSGALL` and `GUILD_RECRUIT` redraw the whole view, while the other messages
 * change only the red dots. The buttons open panels or, after a question, take the player out of
 * the guild.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Node, Touch } from '../../../engine/Node.ts';
import type { AssociationMemberInfo } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { GuildHallListBaseItem } from '../../../ui/cells.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { ask } from '../../common/Question.ts';
import { showBadge } from './badge.ts';
import { duty, dutyName } from './duty.ts';
import { memberLists } from './GuildMember.ts';
import { isOnline, showHead, stateWords } from './memberRow.ts';
import { isMember } from './membership.ts';

/**
 * Width of the experience bar when it is full.
 */
const FULL_BAR = 564;

const hall = () => getInstance('GuildHallService');

class GuildHallList extends GuildHallListBaseItem<AssociationMemberInfo> {
  override dataChange(member: AssociationMemberInfo): void {
    const { name, fightNum, week, duty: post } = member;
    showHead(this.x_head, member);
    this.x_name.text = name;
    this.x_duty.text = dutyName(post);
    this.x_power.text = digitalConversion(fightNum);
    this.x_week.text = week;
    this.x_state.text = stateWords(member);
    this.x_state.color = isOnline(member) ? '#009b04' : '#8f8f8f';
  }
}

/** The guild's card, its members, and what the player's post lets him do. */
export class GuildHall extends sceneView('Guild/GuildHall/GuildHall') {
  /** The fan of management buttons is open. */
  isshow = false;
  /** The first answer about the guild is still to come. Unlike later news, it doesn't close the fan. */
  #isAsking = false;
  /** Each post's buttons, with the left end and the width of the ground behind them. */
  readonly #fans: Readonly<Record<number, { buttons: readonly Node[]; x: number; width: number }>> = {
    [duty.leader]: {
      buttons: [this.x_btn1, this.x_btn2, this.x_btn3, this.x_btn4, this.x_btn5],
      x: 300,
      width: 414,
    },
    [duty.deputy]: { buttons: [this.x_btn1_1, this.x_btn2_1, this.x_btn5_1], x: 404, width: 280 },
    [duty.member]: { buttons: [this.x_btn5_2], x: 496, width: 100 },
  };

  override init(): void {
    this.x_btn6.isToggle = true;
    this.#setFan(false);
    // Set before the request, so that the answer finds it. Without a guild nothing is asked, and
    // no answer is waited for.
    this.#isAsking = isMember();
    if (isMember()) hall().getMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.GUILD_MSGALL, MsgCMD.GUILD_RECRUIT, MsgCMD.GUILD_BUILDALL_MSG, MsgCMD.GUILD_APPLY);
    // Membership is checked when the day begins, not now, because the player may have left by
    // then.
    TimeUtil.pushZeroPointFunction(() => isMember() && hall().getMsg(), this);
    this.#refresh();
  }
  override recvMsg(...[cmd]: Received): void {
    if (cmd === MsgCMD.GUILD_MSGALL) {
      // Even a fan that stays open is laid out again, because the answer may have brought another
      // post and with it other buttons.
      this.#setFan(this.isshow && this.#isAsking);
      this.#isAsking = false;
    }
    if (cmd === MsgCMD.GUILD_MSGALL || cmd === MsgCMD.GUILD_RECRUIT) this.#refresh();
    else this.#showDots();
  }

  #refresh(): void {
    const { name, identification, associationFightNum, memberNum, lv, exp, level, MemberArr } = hall();
    // Experience within the level: 1500 in all with a `leftexp` of 1000 gives 500. It can't fall
    // below 0.
    const gained = Math.max(0, exp - level.leftexp);
    showBadge({ ground: this.x_badge, mark: this.x_mark }, { colour: hall().getColour(), identification });
    this.x_name.text = name;
    this.x_power.text = digitalConversion(associationFightNum);
    this.x_lv.text = lv;
    this.x_num.text = `${memberNum}/${level.maxpeople}`;
    this.x_exp.rushFntHBox(this.x_expBox, `${gained}/${level.maxexp}`, FntCMD.PROP_WHITE);
    // With 500 of 2000 the bar is 564 * 0.25 = 141 wide. It stays at full width if the guild has
    // more than `maxexp`, and a `maxexp` of 0 gives a full bar instead of a division by 0.
    this.x_prog1.width = level.maxexp ? FULL_BAR * Math.min(1, gained / level.maxexp) : FULL_BAR;
    this.x_list.setData(MemberArr, GuildHallList);
    this.#showDots();
  }
  #showDots(): void {
    this.x_buildRed.visible = hall().getGuildRed();
    this.x_guanliRed.visible = hall().getGuanliRed();
    this.x_shenQingRed.visible = hall().getShenQingRed();
    this.x_shenQingRed1.visible = this.x_shenQingRed.visible;
  }

  #setFan(isOpen: boolean): void {
    // The post may be unknown until the server has answered, or have no fan of its own; both cases
    // get the member's.
    const own = this.#fans[hall().duty ?? duty.member] ?? this.#fans[duty.member]!;
    this.isshow = isOpen;
    // Goes through the buttons of all posts, so that those of an earlier post disappear after a
    // change.
    for (const { buttons } of Object.values(this.#fans))
      for (const button of buttons) button.visible = isOpen && own.buttons.includes(button);
    this.x_cultivateBgImg.visible = isOpen;
    this.x_cultivateBgImg.x = own.x;
    this.x_cultivateBgImg.width = own.width;
  }

  /**
   * Posts have their own copies of some buttons, so nodes such as `x_btn2` and `x_btn2_1` share
   * one action. Which of them a player can tap follows from what `#setFan` shows.
   */
  override touchTapHandler({ target }: Touch): void {
    const popUps = getInstance('ViewControl');
    if (target === this.x_btn6) this.#setFan(!this.isshow);
    else if (target === this.x_build) popUps.addSmallPanel(makeView('GuildBuild'));
    else if (target === this.x_btn1 || target === this.x_btn1_1)
      popUps.addSmallPanel(makeView('GuildMember', memberLists.members));
    else if (target === this.x_btn2 || target === this.x_btn2_1)
      popUps.addSmallPanel(makeView('GuildMember', memberLists.applicants));
    else if (target === this.x_btn3) popUps.addSmallPanel(makeView('GuildSet'));
    else if (target === this.x_btn4) popUps.addSmallPanel(makeView('GuildMember', memberLists.recruits));
    else if (target === this.x_more) getInstance('ViewControl').addPanel('SecretControl');
    else if (target === this.x_btn5 || target === this.x_btn5_1 || target === this.x_btn5_2)
      ask({ text: T.GUILD_LEAVE_QUESTION, yes: () => this.#leave() });
  }
  #leave(): void {
    // Only sends the request. The guild is forgotten in `outCall`, once the server has answered.
    hall().getout();
    getInstance('GuildHallControl').cost();
  }
}
registerView('GuildHall', GuildHall);

export class GuildHallControl extends BaseControl<GuildHall> {
  constructor() {
    super('GuildHall');
  }
}
// `GuildHallService` closes the window by this name when the player is removed, so the two have to
// match.
register('GuildHallControl', GuildHallControl);
