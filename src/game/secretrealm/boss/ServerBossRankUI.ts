/*
 * Shows the ranking and the awards as two pages behind tabs. Opening it draws what
 * ServerBossService already holds and then asks for the first page anew. Each reply comes back as
 * a message, on which `recvMsg` draws the board and the player's own line again.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { TabRow } from '../../common/choice.ts';
import { RankBoard } from '../../common/RankBoard.ts';
import { ownEntryWithPower, showRankAwards } from '../../common/rankRow.ts';
import { damageEntry } from '../../guild/boss/damageRank.ts';

const bosses = () => getInstance('ServerBossService');

/** The damage ranking of the cross-server boss, and what its places win. */
export class ServerBossRankUI extends smallPanel('ServerBoss/ServerBossRank') {
  /**
   * A further page isn't returned to the board directly: the service adds it to `rankArr`, and
   * `recvMsg` shows all the rows.
   */
  readonly #board = new RankBoard(this, { loadPage: (page) => bosses().getRankMsg(page) });

  override initData(): void {
    new TabRow(family(this, 'x_tab'), [this.x_ranking, this.x_awards], {
      onChange: (page) => {
        for (const it of [this.x_ranking, this.x_awards]) it.visible = it === page;
      },
    });
    showRankAwards(this.x_awardList, bosses().getAwardArr());
    this.recvMsg();
    bosses().getRankMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.SERVERBOSS_RANKMSG);
  }
  override recvMsg(): void {
    const { rank, rankNum } = bosses().myInfo;
    const { rows, next } = bosses().rankArr;
    this.#board.show(rows.map(damageEntry), ownEntryWithPower(rank, rankNum), next);
    this.x_myPlace.text = rank ? String(rank) : T.UNRANKED;
    // The own award depends on the rank, so it is renewed with each reply, unlike the list of
    // awards.
    this.x_myAward.show(bosses().getMyAward());
  }
}
registerView('ServerBossRankUI', ServerBossRankUI);
