/*
 * Shows the ladder's ranking with its awards, and the reports of the player's fights. Both panels
 * subscribe first and then ask the service. The ranking reads its ranks from the service at each
 * redraw and keeps just the number of rows shown, whereas the reports arrive inside their message.
 * In both, user id 0 stands for the computer, which has no card of its own.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, getInstance2, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { TabRow } from '../../../game/common/choice.ts';
import { showFightRecord } from '../../../game/common/fightRecord.ts';
import { RankBoard } from '../../../game/common/RankBoard.ts';
import { ownEntry, type RankEntry, showRank, showRankAwards } from '../../../game/common/rankRow.ts';
import type { CrossArenaFightRecordInfo } from '../../../schema/types.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { type KfSportsInfoModel, npcOfRank, ownCard } from './rivals.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    /**
     * Gives the message's contents a type, so that `recvMsg` can pass the records on without a
     * cast.
     */
    KFSPORTS_RECORD: CrossArenaFightRecordInfo[];
  }
}

const ROWS_AT_ONCE = 10;
const VACANT_HEAD = 'PublicImage/public_xwyd.png';

const ladder = () => getInstance2('KfSportsService');
const ownId = () => getInstance('UserDataModel').user_id;

/** A row of the ranking. A rank that the computer holds is called vacant. */
class KfSportsRankListUi extends sceneItem('Droiyan/DroiyanRankList')<RankEntry> {
  override dataChange(entry: RankEntry): void {
    const { rank, userId, fashion, sexId, frameId } = entry;
    showRank(this.rank, entry);
    const { head } = this.rank;
    // The computer's row gets a fixed picture, and no tap handler, since there is no player to
    // look at.
    if (!userId) head.initHead(VACANT_HEAD, 0);
    else if (userId !== ownId())
      head.initHead(getInstance('LeadActorService').getHeadImage(fashion, sexId), frameId, true, this, () =>
        ladder().lookEmenyMsg(rank),
      );
  }
}

/**
 * A player whose card hasn't come yet has an empty name, and `&&` then leaves his score empty too
 * instead of showing a power of 0.
 */
const entryOf = (rival: KfSportsInfoModel): RankEntry =>
  rival.userId
    ? { ...rival, score: rival.name && rival.fightingCapacity }
    : { ...rival, name: T.ZANWURENSHANGBANG, frameId: 0, score: '' };

/** The ladder's ranking, and the awards for its ranks. */
export class KfSportsRankUi extends smallPanel('Game2/KfSports/KfSportsRank') {
  readonly #tabs = new TabRow(family(this, 'x_tab'), ['ranks', 'awards'], { onChange: () => this.#showTab() });
  readonly #board = new RankBoard(this, {
    cell: KfSportsRankListUi,
    // At midnight, when the board asks for page 1, all rows stay.
    loadPage: (page) => this.#showRows(Math.max(this.#rows, page * ROWS_AT_ONCE)),
  });
  #rows = ROWS_AT_ONCE;

  override initData(): void {
    const bands = Table.getAll('crossArenaConfig').map(({ start: from, end: to, award }) => ({ from, to, award }));
    showRankAwards(this.x_awardList, bands);
    this.#showTab();
    // Draws what is known already. `KFSPORTS_RANKMSG` draws it again when missing names have come.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.KFSPORTS_RANKMSG);
    ladder().getRankShow();
  }
  override recvMsg(): void {
    this.#showRows(this.#rows);
  }

  /** Shows the first `count` ranks. All are known, but more rows are only made when the player scrolls down. */
  #showRows(count: number): void {
    this.#rows = count;
    const { name, fightingCapacity } = ownCard();
    const ownRank = ladder().getRank(ownId());
    this.x_myRank.text = ownRank || T.KFS_NO_RANK;
    const own = { ...ownEntry(ownRank, fightingCapacity), name };
    const all = ladder().rankArr;
    // `count` is a multiple of ten here. With 20 of 100 ranks shown, the next page is 20 / 10 + 1
    // = 3, and loading it shows 30 rows. At 100 it is undefined, which ends the loading.
    const next = count < all.length ? count / ROWS_AT_ONCE + 1 : undefined;
    this.#board.show(all.slice(0, count).map(entryOf), own, next);
  }
  #showTab(): void {
    this.x_rankBox.visible = this.#tabs.chosen === 'ranks';
    this.x_awardBox.visible = this.#tabs.chosen === 'awards';
  }
}
registerView('KfSportsRankUi', KfSportsRankUi);

class KfSportsMyWarList extends sceneItem('Game2/KfSports/KfSportsMyWarList')<CrossArenaFightRecordInfo> {
  override dataChange(record: CrossArenaFightRecordInfo): void {
    const isAttack = record.userId === ownId();
    // The computer's name and head belong to the rank that it defended, so the rank before the
    // fight is looked up.
    const npc = record.beUserId ? undefined : npcOfRank(record.beOldRank);
    const headOf = (fashion: number, sexId: number) => getInstance('LeadActorService').getHeadImage(fashion, sexId);
    // Takes the player's own side of the fight. If he climbs from 81 to 79 by attacking, the
    // points below are 2; if he is the defender and falls from 79 to 81, they are −2.
    const [before, after] = isAttack ? [record.oldRank, record.rank] : [record.beOldRank, record.beRank];
    showFightRecord(this.record, {
      attacker: { name: record.niceName, head: headOf(record.fashion, record.sexId), frameId: record.frameId },
      defender: {
        name: npc?.name ?? record.beNiceName,
        head: npc?.head ?? headOf(record.beFashion, record.beSexId),
        frameId: record.beFrameId,
      },
      isAttack,
      isWin: record.winUserId === ownId(),
      // Without a rank before the fight or after it, there is no number of ranks to show.
      points: before > 0 && after > 0 ? before - after : 0,
      time: record.addTime,
      replay: () => ladder().playRecord(record),
    });
  }
}

/** The player's challenges, and those against his defence. */
export class KfSportsWarPanel extends smallPanel('Game2/KfSports/KfSportsWar') {
  override addViewHandler(): void {
    this.x_title.text = T.ZHANBAO;
    this.addMessage(MsgCMD.KFSPORTS_RECORD);
    // Sent after the subscription, because the records come with the message and aren't read from
    // the service later.
    ladder().getGameRecord();
  }
  override recvMsg(...[event, records]: Received): void {
    // The check also narrows `records` to the type declared above.
    if (event === MsgCMD.KFSPORTS_RECORD) EuiUtil.setListData(this.x_list, KfSportsMyWarList, records);
  }
}
registerView('KfSportsWarPanel', KfSportsWarPanel);
