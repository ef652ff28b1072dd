/*
 * Shows the arena's main screen and the pop-up with its fight records. State lives in
 * ArenaService: the views ask it for changes, and repaint from it when a message arrives. Both
 * subscribe before they make their first request, so that no answer is missed. The rival list is
 * rebuilt only for its own message, while counters, red points and chests are painted again at
 * each one. Time left is painted separately, as it changes without messages.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message, type Received } from '../../../core/Message.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import type { ArenaFightRecordInfo, Row } from '../../../schema/types.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView, smallPanel } from '../../../ui/views/scenes.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { showFightRecord } from '../../common/fightRecord.ts';
import { lookAtPlayer } from '../../common/lookAtPlayer.ts';
import { arenaDefence } from '../lineups.ts';
import { type ArenaEmenyInfo, headOfRival } from '../rival/ArenaEmenyInfo.ts';
import { BAR_WIDTH, fillWidth } from './chestBar.ts';
import { seasonLeft, showTickets } from './shared.ts';

/** The left edge of the bar, and half the width of a chest's slot. */
const BAR_X = 20;
/**
 * Taken off a slot's position so that its middle, not its left edge, meets the mark on the bar.
 */
const HALF_SLOT = 40;

const arena = () => getInstance('ArenaService');

class ArenaFightBaseItem extends sceneItem('Arena/ArenaFightBaseItem')<ArenaEmenyInfo> {
  override dataChange(rival: ArenaEmenyInfo): void {
    // A tap on the head looks at the rival; only the fight button chooses him.
    this.x_headRunTime.initHead(rival.headImage, rival.frameId, true, this, () => lookAtPlayer(rival.userId));
    this.x_name.text = rival.getNameStr();
    this.x_power.text = digitalConversion(rival.fightNum);
    // Equal power counts as enough.
    paintEnough(this.x_power, getInstance('PowerUtil').getPlayerPower() >= rival.fightNum);
    this.x_integral.text = String(rival.integral);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_fightBtn) arena().chooseRival(this.data);
  }
}

/** The rivals to choose from, and the chests for the season's fights. */
export class ArenaFightPanel extends sceneView('Arena/ArenaFightPanel') {
  /**
   * The texts that never change are set here once. The refresh then paints what the service
   * already knows, before any message has come.
   */
  override init(): void {
    this.x_rankLab.text = T.ARENALAB1;
    this.x_integralLab.text = T.ARENALAB3;
    this.x_skipLab.text = T.SKIPFIGHT;
    this.x_freeLab.text = T.FREENUMLAB;
    this.x_title.text = T.ARENA_LAB6;
    this.#refresh();
  }
  override addViewHandler(): void {
    this.addMessage(
      MsgCMD.ARENA_ENEMY_MSG,
      MsgCMD.ARENA_BUY_PROP,
      MsgCMD.ARENA_BOX_AWARD,
      MsgCMD.ARENA_GET_MSG,
      MsgCMD.ARENA_RANK_MSG,
      MsgCMD.ARENA_RUSH_CHECK,
      MsgCMD.RUSH_ARENA_RECORD_RED,
      MsgCMD.GOOD_NUM_REFRESH,
    );
    // Asked for after subscribing, so that even a message sent at once reaches recvMsg and fills
    // the list.
    arena().rushEnemy(true);
    // The season's end and the refresh pause run down between messages, so the panel needs a timer
    // as well.
    TimeUtil.addTimer(this);
  }
  override removeViewHandler(): void {
    Message.send(MsgCMD.RUSH_ARENA_RED);
    arena().removeIsFight();
  }
  override recvMsg(...[cmd]: Received): void {
    // Other messages leave the rivals alone, so buying a ticket or opening a chest doesn't rebuild
    // the list.
    if (cmd === MsgCMD.ARENA_ENEMY_MSG)
      EuiUtil.setListData(this.x_emenyList, ArenaFightBaseItem, arena().getEmenyArr());
    this.#refresh();
  }

  /**
   * Milliseconds are rounded up: 2300 left shows as 3, and the last second shows as 1 until it is
   * over. At 0 or below the number goes and the button turns blue. An empty season time means that
   * the season is being settled, and the label says so.
   */
  upDate(): void {
    const left = seasonLeft();
    const pause = Math.ceil(arena().getRushLeft() / 1000);
    this.x_timeLab.text = left ? T.ARENA_LAB14 : T.SETTLEMENT;
    this.x_time.text = left;
    this.x_rushBtn.label = pause > 0 ? `${T.SHUAXIN}(${pause})` : T.SHUAXIN;
    paintButton(this.x_rushBtn, pause > 0 ? 'grey' : 'blue');
  }

  /**
   * Reads everything from the service again instead of changing single nodes, so it can run after
   * any message and in any order.
   */
  #refresh(): void {
    const { myRank, arenaIntegral } = arena().getMyRankData();
    this.x_rank.text = myRank;
    this.x_integral.text = String(arenaIntegral);
    this.x_freeNum.text = String(arena().getFreeFightNum());
    paintEnough(this.x_freeNum, arena().getFreeFightNum() > 0);
    showTickets(this.x_icon, this.x_myNum);
    this.x_check.visible = arena().getSkipStage();
    this.x_roceRed.visible = arena().getRecordPoint();
    this.x_limitShopRed.visible = arena().getLimitShopRed();
    this.#showChests();
    this.upDate();
  }

  /**
   * Lays the chests out evenly along the bar, in the order of the table. Their distance doesn't
   * depend on how many fights they need, so the width of the fill has to be worked out from all
   * the thresholds together.
   */
  #showChests(): void {
    const chests = Table.getAll('arenaTimesAwardConfig');
    const fights = arena().getSeasonNum();
    this.x_fightNum.text = `${T.ARENA_LAB36}${fights}${T.ARENA_LAB7}`;
    this.x_speedImg.width = fillWidth(
      fights,
      chests.map(({ times }) => times),
    );
    // Before the season's first fight no fill shows, whatever width was set.
    this.x_speedImg.visible = fights > 0;
    // The slots are fixed nodes of the scene. Those beyond the last chest are hidden, so the table
    // may have fewer chests than the scene has slots.
    for (const [i, slot] of family(this, 'x_slot').entries()) {
      const chest = chests[i];
      slot.visible = chest !== undefined;
      // Each chest stands at the end of its section. On a bar 500 wide with 5 chests a section is
      // 100, so the first slot gets x = 20 + 100 - 40 = 80 and its middle is at 120. The last
      // one's middle is at 520, the bar's right end. The `|| 1` avoids a division by zero when
      // there are no chests.
      slot.x = BAR_X + (BAR_WIDTH / (chests.length || 1)) * (i + 1) - HALF_SLOT;
      if (chest) this.#showChest(i, chest);
    }
  }
  /**
   * The same index picks the nodes of one chest from each family, so the scene must have as many
   * of each as it has slots.
   */
  #showChest(i: number, chest: Readonly<Row<'arenaTimesAwardConfig'>>): void {
    // A chest that is neither claimed nor claimable shows only its award and its number of fights.
    const state = arena().chestState(chest);
    const frame = family(this, 'x_select')[i]!;
    showAward(family(this, 'x_box')[i]!, chest.award);
    family(this, 'x_boxNum')[i]!.text = String(chest.times);
    family(this, 'x_draw')[i]!.visible = state === 'claimed';
    family(this, 'x_boxRed')[i]!.visible = frame.visible = state === 'claimable';
    // Frame and box both pass the tap on in every state, so what a chest that can't be claimed
    // does is up to the service.
    for (const target of [frame, family(this, 'x_look')[i]!]) onTap(target, () => arena().drawBoxAward(chest.id));
  }

  /**
   * The first matching node wins. The skip box is last and has a second condition: without the
   * privilege the tap changes nothing.
   */
  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    if (target === this.x_addBtn) arena().planBuyProp();
    else if (target === this.x_rushBtn) arena().rushEnemy();
    else if (target === this.x_recordBtn) openRecords();
    else if (target === this.x_dmblBtn) views.addPanel('HeroDmblControl', arenaDefence);
    else if (target === this.x_shopBtn) views.addPanel('ArenaShopControl');
    else if (target === this.x_limitShopBtn) views.addPanel('LimitShopControl');
    else if (target === this.x_checkBg && arena().getPrivilegeSatge(true))
      arena().setSkipStage(!arena().getSkipStage());
  }
}
registerView('ArenaFightPanel', ArenaFightPanel);

/** Opens the fight records, or the replay if one still runs. */
function openRecords(): void {
  const battles = getInstance('FightControl');
  // A second replay can't be started while one runs, so the player is taken back to it. The red
  // point stays on, because he hasn't seen the records.
  if (battles.getFightService(FightCMD.PLAY_BACK_ARENA).isFighting) {
    battles.openFight(FightCMD.PLAY_BACK_ARENA);
    return;
  }
  // Opening the list counts as seeing it. The pop-up fetches the records itself.
  arena().setRecordPoint(false);
  getInstance('ViewControl').addSmallPanel(makeView('ArenaRecord'));
}

class ArenaRecoreItem extends sceneItem('Arena/ArenaRecoreItem')<ArenaFightRecordInfo> {
  /**
   * A record names the attacker in the plain fields and the defender in those with `be`, whichever
   * of them the player was. His side decides which change of points is shown, and he won if the
   * winner's id is his. Either side may be an NPC with a negative id, so both heads come from
   * headOfRival.
   */
  override dataChange(record: ArenaFightRecordInfo): void {
    const { user_id: ownId } = getInstance('UserDataModel');
    const isAttack = record.userId === ownId;
    const { userId, niceName: name, fashion, sexId, frameId } = record;
    const defender = { userId: record.beUserId, fashion: record.beFashion, sexId: record.beSexId };
    showFightRecord(this.record, {
      attacker: { name, frameId, head: headOfRival({ userId, fashion, sexId }) },
      defender: { name: record.beNiceName, frameId: record.beFrameId, head: headOfRival(defender) },
      isAttack,
      isWin: record.winUserId === ownId,
      points: isAttack ? record.integralChange : record.beIntegralChange,
      time: record.addTime,
      // Keeps the whole record, since the replay needs more than the row shows.
      replay: () => arena().playRecord(record),
    });
  }
}

/** The player's latest fights, and those against his defence. */
export class ArenaRecord extends smallPanel('Arena/ArenaRecord') {
  /**
   * The request goes out last, when the message that brings the records is already subscribed to.
   */
  override addViewHandler(): void {
    this.x_title.text = T.GAME_RECORD;
    this.addMessage(MsgCMD.ARENA_GAME_RECORD);
    this.addMessage(MsgCMD.RUSH_ARENA_RECORD_RED);
    arena().getGameRecord();
  }
  override recvMsg(...[cmd, records]: Received): void {
    // Only this message carries records. The other one just says that the red point may have
    // changed.
    if (cmd === MsgCMD.ARENA_GAME_RECORD) EuiUtil.setListData(this.x_list, ArenaRecoreItem, records);
    else if (arena().getRecordPoint()) {
      // New fights came in while the list was open, so they count as seen and the list is fetched
      // again. Clearing the point first means that a repeated message finds it off and doesn't ask
      // twice.
      arena().setRecordPoint(false);
      arena().getGameRecord();
    }
  }
}
registerView('ArenaRecord', ArenaRecord);
