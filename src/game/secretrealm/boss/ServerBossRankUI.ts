import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { RankBossInfo } from '../../../schema/types.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { TabRow } from '../../common/choice.ts';
import { powerWords } from '../../common/powerWords.ts';
import { RankBoard } from '../../common/RankBoard.ts';
import { nameWithServer, ownEntry, type RankEntry, showRankAwards } from '../../common/rankRow.ts';

declare module '../../../core/registry.ts' {
  interface Views {
    ServerBossRankUI: typeof ServerBossRankUI;
  }
}

const service = () => getInstance('ServerBossService');

const entryOf = ({ sex: sexId, rankNum: score, fightNum, ...row }: RankBossInfo): RankEntry => ({
  ...row,
  sexId,
  score,
  name: nameWithServer(row),
  detail: powerWords(fightNum),
});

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
    const { serverId } = getInstance('UserDataModel');
    const own = ownEntry(rank, rankNum);
    this.#board.show(service().rankArr.map(entryOf), {
      ...own,
      name: nameWithServer({ serverId, name: own.name }),
      detail: powerWords(getInstance('PowerUtil').getPlayerPower()),
    });
    this.x_myPlace.text = rank ? String(rank) : T.UNRANKED;
    this.x_myAward.show(service().getMyAward());
  }
}
registerView('ServerBossRankUI', ServerBossRankUI);
