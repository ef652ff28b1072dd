/** The pop-ups with the chests of the last battle, its attacks, and the battles before. */

import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime } from '../../../core/timeFormats.ts';
import { family } from '../../../engine/family.ts';
import type { AssociationWarLogInfo, AssociationWarWinLogInfo } from '../../../schema/types.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { TabRow } from '../../common/choice.ts';
import { powerWords } from '../../common/powerWords.ts';
import { nameWithServer } from '../../common/rankRow.ts';
import { showRules } from '../../lead/showLead.ts';
import { markupOfLine } from '../../social/notice/colouredLine.ts';
import { attackLine } from './attackLine.ts';
import { logKind } from './GuildBattleRecords.ts';

/**
 * This and the next helper look their object up at each call, not while the module loads, so
 * importing this module doesn't require either object to be ready yet.
 */
const boxes = () => getInstance('GuildBattleBoxes');
const records = () => getInstance('GuildBattleRecords');

/** 12月21日 16:05. */
const moment = (time: number): string => alltime(time, false, 4);

// ---- chests

class BoxCell extends sceneItem('GuildBattle/GuildBattleResultList')<number> {
  /**
   * The draw record for this chest decides what shows. With `undefined` only the chest is visible
   * and can be tapped; with a record the chest gives way to the award and the name of the member
   * who drew it.
   */
  override dataChange(id: number): void {
    const drawn = boxes().getBoxIsDraw(id);
    this.x_box.visible = !drawn;
    this.x_propRT.visible = this.x_name.visible = drawn !== undefined;
    // The handler captures `id`, so it has to be set again whenever the cell gets another chest.
    onTap(this.x_box, () => boxes().boxDraw(id));
    if (!drawn) return;
    showAward(this.x_propRT, drawn.award);
    this.x_name.text = drawn.name;
    this.x_name.color = drawn.user_id === getInstance('UserDataModel').user_id ? '#009b04' : '#6e4c29';
  }
}

/** One chest for each member who may open one. */
export class GuildBattleResult extends smallPanel('GuildBattle/GuildBattleResult') {
  override initData(): void {
    onTap(this.x_explain, () => showRules(T.GUILDBATTLE23));
  }
  /**
   * The messages are subscribed to before the boxes are requested, so that the reply finds a
   * listener. The list is filled in `recvMsg`, not here.
   */
  override addViewHandler(): void {
    this.addMessage(MsgCMD.GUILDBATTLE_BOXGETMSG);
    this.addMessage(MsgCMD.GUILDBATTLE_DRAWBOX);
    this.addMessage(MsgCMD.REMOVE_GUILDBATTLEBOXPANEL);
    boxes().getBoxMsg();
  }
  /**
   * The message's payload is ignored. Both the loaded boxes and a new draw rebuild the list from
   * `boxIds`, and each cell then looks up its own draw record again.
   */
  override recvMsg(...[cmd]: Received): void {
    if (cmd === MsgCMD.REMOVE_GUILDBATTLEBOXPANEL) this.cost();
    else EuiUtil.setListData(this.x_list, BoxCell, boxes().boxIds);
  }
}
registerView('GuildBattleResult', GuildBattleResult);

// ---- attacks

class AttackCell extends sceneItem('GuildBattle/GuildBattleRecordList')<AssociationWarLogInfo> {
  override dataChange(log: AssociationWarLogInfo): void {
    this.x_time.text = moment(log.addTime);
    this.x_record.markup = markupOfLine(attackLine(log));
  }
}

/** The attacks of the battle: all of them, or the player's own. */
export class GuildBattleRecord extends smallPanel('GuildBattle/GuildBattleRecord') {
  /**
   * `#ask` reads `#tabs`, which is assigned only once the `TabRow` is built, so `onChange` must
   * not fire during its construction. The first request comes from `addViewHandler` instead.
   */
  readonly #tabs = new TabRow(family(this, 'x_btn'), [logKind.all, logKind.own], { onChange: () => this.#ask() });

  override addViewHandler(): void {
    this.addMessage(MsgCMD.BATTLE_GET_RECORD);
    this.#ask();
  }
  #ask(): void {
    records().getRecordMsg(this.#tabs.chosen);
  }
  override recvMsg(...[cmd, data]: Received): void {
    if (cmd !== MsgCMD.BATTLE_GET_RECORD) return;
    // Replies can arrive after the player has changed tabs. If "all" is requested and "own" is
    // chosen before the answer comes, the answer for "all" is dropped here and the list waits for
    // its own.
    if (data.type === this.#tabs.chosen) EuiUtil.setListData(this.x_list, AttackCell, data.log);
  }
}
registerView('GuildBattleRecord', GuildBattleRecord);

// ---- battles

const WON = 'Arena/img_arena_23.png';
const LOST = 'Arena/img_arena_22.png';
const RISEN = 'Arena/img_arena_18.png';
const FALLEN = 'Arena/img_arena_16.png';

/**
 * One guild's half of a match under neutral names, so that `#show` can draw either side with the
 * same code.
 */
interface Fought {
  id: number;
  name: string;
  serverId: number;
  mark: string;
  power: number;
  points: number;
  rank: number;
  oldRank: number;
}
const ownSide = (it: AssociationWarWinLogInfo): Fought => ({
  id: it.aid,
  name: it.name,
  serverId: it.sid,
  mark: it.iconName,
  power: it.fightNum,
  points: it.integral,
  rank: it.rank,
  oldRank: it.oldRank,
});
/**
 * Mirrors `ownSide` with the `o` fields. A field added to `Fought` must be filled in both, each
 * from its own side of the log.
 */
const otherSide = (it: AssociationWarWinLogInfo): Fought => ({
  id: it.oAid,
  name: it.oName,
  serverId: it.oSid,
  mark: it.oIconName,
  power: it.oFightNum,
  points: it.oIntegral,
  rank: it.oRank,
  oldRank: it.oOldRank,
});

export class MatchCell extends sceneItem('GuildBattle/GuildBattleEnemyRecordItem')<AssociationWarWinLogInfo> {
  override dataChange(match: AssociationWarWinLogInfo): void {
    this.x_time.text = moment(match.addTime);
    this.#show(this.own, ownSide(match), match.winAid);
    this.#show(this.other, otherSide(match), match.winAid);
  }
  /**
   * A smaller rank is better, so old minus new is positive for a climb: from 5 to 3 gives 2 with
   * the `RISEN` arrow, from 3 to 5 gives -2 with `FALLEN`, and the text shows 2 both times.
   */
  #show(nodes: MatchCell['own'], guild: Fought, winner: number): void {
    // A guild that wasn't ranked before has neither risen nor fallen.
    const risen = guild.oldRank > 0 ? guild.oldRank - guild.rank : 0;
    nodes.mark.text = guild.mark;
    nodes.name.text = nameWithServer(guild);
    nodes.power.text = powerWords(guild.power);
    nodes.points.text = `${T.GUILDBATTLE36}：${guild.points}`;
    nodes.rank.text = guild.rank;
    // Zero covers both an unchanged rank and a missing old one. The arrow's skin is still set to
    // `FALLEN` below, so hiding it here is what keeps a false drop off the screen.
    nodes.arrow.visible = nodes.change.visible = risen !== 0;
    nodes.arrow.skin = risen > 0 ? RISEN : FALLEN;
    nodes.change.text = Math.abs(risen);
    paintEnough(nodes.change, risen > 0);
    // Each side is compared with the winner by itself, so a `winAid` that matches neither guild
    // marks both as lost.
    nodes.seal.skin = guild.id === winner ? WON : LOST;
  }
}

/** The battles that the player's guild has fought. */
export class GuildBattleEnemyRecord extends smallPanel('GuildBattle/GuildBattleEnemyRecord') {
  override addViewHandler(): void {
    this.addMessage(MsgCMD.BATTLE_FIGHT_RECORD);
    records().getFightRecord();
  }
  /**
   * Here the payload is itself the list of matches, unlike the attack log, which wraps its list
   * together with a type.
   */
  override recvMsg(...[cmd, data]: Received): void {
    if (cmd === MsgCMD.BATTLE_FIGHT_RECORD) EuiUtil.setListData(this.x_list, MatchCell, data);
  }
}
registerView('GuildBattleEnemyRecord', GuildBattleEnemyRecord);
