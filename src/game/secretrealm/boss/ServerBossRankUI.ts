import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { TabRow } from '../../common/choice.ts';
import { RankBoard } from '../../common/RankBoard.ts';
import { ownEntryWithPower, showRankAwards } from '../../common/rankRow.ts';
import { damageEntry } from '../../guild/boss/damageRank.ts';

declare module '../../../core/registry.ts' {
  interface Views {
    ServerBossRankUI: typeof ServerBossRankUI;
  }
}

const service = () => getInstance('ServerBossService');

/** The damage ranking of the cross-server boss, and what its places win. */
export class ServerBossRankUI extends smallPanel('ServerBoss/ServerBossRank') {
  readonly #board = new RankBoard(this, { loadPage: (page) => service().getRankMsg(page) });

  override initData(): void {
    new TabRow(family(this, 'x_tab'), [this.x_ranking, this.x_awards], {
      onChange: (page) => {
        for (const it of [this.x_ranking, this.x_awards]) it.visible = it === page;
      },
    });
    showRankAwards(this.x_awardList, service().getAwardArr());
    this.recvMsg();
    service().getRankMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.SERVERBOSS_RANKMSG);
  }
  override recvMsg(): void {
    const { rank, rankNum } = service().myInfo;
    const { rows, next } = service().rankArr;
    this.#board.show(rows.map(damageEntry), ownEntryWithPower(rank, rankNum), next);
    this.x_myPlace.text = rank ? String(rank) : T.UNRANKED;
    this.x_myAward.show(service().getMyAward());
  }
}
registerView('ServerBossRankUI', ServerBossRankUI);
