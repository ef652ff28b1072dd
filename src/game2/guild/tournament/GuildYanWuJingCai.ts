/*
 * Shows the match that is open for bets, takes the player's bet and lets written lines run across
 * the screen. The betting service holds the match, the winner and the bet; the tournament service
 * says whether bets are open. `refresh` redraws the guilds after a message, while `upDate` handles
 * what also changes with time, namely the status text and the bet buttons. The running lines go
 * their own way: messages fill them and `frame` moves them.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { digitalConversion, priceNumber } from '../../../core/numberFormats.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { textSetting } from '../../../core/settings.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { costItems } from '../../../game/common/cost.ts';
import { nameWithServer } from '../../../game/common/rankRow.ts';
import { showSupport } from '../../../game/common/support.ts';
import { showTimeBox } from '../../../game/common/timeBox.ts';
import { showBadge } from '../../../game/guild/hall/badge.ts';
import type { YanWuGuessingSchoolInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { Bullets } from './Bullets.ts';
import { NOBODY } from './guilds.ts';

const NOTHING = '--';

const tournament = () => getInstance2('GuildYanWuService');
const bets = () => getInstance2('GuildYanWuJingCaiService');
const views = () => getInstance('ViewControl');

/** The match on which everybody may bet. */
export class GuildYanWuJingCai extends sceneView('Game2/GuildYanWu/GuildYanWuJingCai') {
  /**
   * Built while the view is constructed, so the `x_dm` labels must exist by the time the base
   * constructor returns.
   */
  readonly #bullets = new Bullets(family(this, 'x_dm'));

  override init(): void {
    getInstance2('GuildYanWu8Service').jmType = 'bets';
    showTimeBox(this.timeBox, () => tournament().getTopTimeLab());
    const [item] = costItems(textSetting('yanwu_invest'));
    this.x_icon.skin = item?.smallIcon ?? '';
    this.x_award.text = priceNumber(item?.num ?? 0);
    onTap(this.x_buZhenBtn, () => views().addSmallPanel(makeView('GuildYanWuSet')));
    onTap(this.x_jingCaiBtn, () => views().addSmallPanel(makeView('GuildYanWuJC')));
    onTap(this.x_dmBtn, () => views().addSmallPanel(makeView('GuildYanWuDM')));
    onTap(this.x_groupsBtn, () => views().addPanel('GuildYanWu64Service'));
    onTap(this.x_finalBtn, () => views().addPanel('GuildYanWu8Service'));
    for (const link of [this.x_lab6, this.x_lab7]) onTap(link, () => this.#lookAtMatch());
    this.refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.GUILDYANWU_JC_MSG, MsgCMD.GUILDYANWU_JC_JC, MsgCMD.GUILDYANWU_JC_DM, MsgCMD.KICK_SHOW_LIST);
    // `frame` moves the lines and is taken off again in `removeViewHandler`; otherwise it would go
    // on moving labels of a closed view.
    TimeUtil.addUpDate(this.frame, this);
    TimeUtil.addTimer(this);
    bets().getMsg();
  }
  override removeViewHandler(): void {
    TimeUtil.removeUpDate(this);
  }
  override recvMsg(...[cmd, data]: Received): void {
    if (cmd === MsgCMD.KICK_SHOW_LIST) this.cost();
    else if (cmd === MsgCMD.GUILDYANWU_JC_DM) this.#bullets.add(data);
    else {
      // Only a full reply replaces the lines. Bets and support leave them running, and a single
      // new line is added without redrawing the match.
      if (cmd === MsgCMD.GUILDYANWU_JC_MSG) this.#bullets.show(bets().lines);
      this.refresh();
    }
  }
  frame(): void {
    this.#bullets.move();
  }
  /** Bets open and close by the clock. */
  upDate(): void {
    const { isBetting, stage } = tournament();
    const { schools, winner, backed } = bets();
    // The service gives winner and bet as guild ids; an id that isn't in the match yields an empty
    // name.
    const nameOf = (id: number) => schools.find(({ schoolId }) => schoolId === id)?.schoolName ?? '';
    // The order matters: a known winner hides the player's bet, and a bet placed hides the call to
    // bet. With no bet and betting closed, the stage decides between fights under way and bets not
    // open yet.
    if (!schools.length) this.x_lab1.text = T.JINGCAIZWEIKAIQI;
    else if (winner) this.x_lab1.text = fillIn(T.YANWU_WON, [nameOf(winner)]);
    else if (backed) this.x_lab1.text = fillIn(T.YANWU_BACKED, [nameOf(backed)]);
    else if (isBetting) this.x_lab1.text = T.YANWU_BET_NOW;
    else this.x_lab1.text = stage ? T.YANWU_FIGHTS : T.JINGCAIZWEIKAIQI;
    for (const side of ['left', 'right'] as const) {
      const [button, school] = [this[`x_${side}Bet`], schools[side === 'left' ? 0 : 1]];
      const isBacked = backed !== 0 && backed === school?.schoolId;
      button.label = isBacked ? T.BET_PLACED : T.BET_ON;
      // Yellow means that a bet can be placed now. After a bet both buttons turn grey, since the
      // player has one bet for a match.
      paintButton(button, isBetting && !backed ? 'yellow' : 'grey');
      // Say guilds 12 and 15 meet and the player backed 12. While bets are open and there is no
      // winner, both buttons show. Afterwards the button of 12 stays as a reminder and that of 15
      // disappears.
      button.visible = school !== undefined && ((isBetting && !winner) || isBacked);
    }
  }

  refresh(): void {
    const { schools, winner } = bets();
    const [left, right] = schools;
    this.upDate();
    showBadge(this.leftBadge, left ?? NOBODY);
    showBadge(this.rightBadge, right ?? NOBODY);
    this.x_lab3.text = figuresOf(left);
    this.x_lab5.text = figuresOf(right);
    // 0 means that nobody has won yet, so it is ruled out before the ids are compared.
    this.x_leftWin.visible = winner !== 0 && winner === left?.schoolId;
    this.x_rightWin.visible = winner !== 0 && winner === right?.schoolId;
    const isMatch = left !== undefined && right !== undefined;
    for (const node of [this.x_lab6, this.x_lab7, this.x_supportBox]) node.visible = isMatch;
    // From here on both guilds are known, which the support bar and the bet buttons rely on for
    // their ids.
    if (!isMatch) return;
    showSupport(this.support, bets().supportersOf(left.schoolId), bets().supportersOf(right.schoolId));
    // The handler holds the id of the guild shown now, so it is set again on every refresh with a
    // match. `bet` itself checks whether betting is open and whether a bet exists.
    onTap(this.x_leftBet, () => bets().bet(left.schoolId));
    onTap(this.x_rightBet, () => bets().bet(right.schoolId));
  }
  #lookAtMatch(): void {
    // The guilds are read at the tap, so the link opens the match that is known at that moment.
    const [left, right] = bets().schools;
    if (left && right) views().addSmallPanel(makeView('GuildYanWuLx', [left.schoolId, right.schoolId]));
  }
}
registerView('GuildYanWuJingCai', GuildYanWuJingCai);

/** A guild's name, power and number of fighters. While no match is known, the place is called vacant. */
function figuresOf(school: YanWuGuessingSchoolInfo | undefined): string {
  // Vacant places fill three lines too, so that both columns keep the same height.
  if (!school) return [T.XUWEIYIDAI, NOTHING, NOTHING].join('\n');
  const { serverId, schoolName: name, fightNum, number } = school;
  return [nameWithServer({ serverId, name }), digitalConversion(fightNum), number].join('\n');
}
