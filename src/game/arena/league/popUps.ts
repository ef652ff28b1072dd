/*
 * Shows two small windows of the league: the standings of the player's group, and the awards by
 * division and place. The standings are requested when their window opens and painted again as
 * messages arrive, while the awards come straight from the config tables. Both read the league's
 * service, which also remembers the division chosen in the award window.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { RankingRankInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { nameWithServer, type RankBand, showPlace, showRankAwards } from '../../common/rankRow.ts';
import { showTabs } from '../../common/tabList.ts';
import { type Zone, zoneOf } from './schedule.ts';

const league = () => getInstance('RankMatchService');

/**
 * `satisfies` demands an entry for each zone, while `as const` keeps the `words` as exact keys, so
 * that `T[words]` can be checked.
 */
const ZONES = {
  promotion: { sign: 'Arena/img_arena_18.png', words: 'RANKMATCH_TX14', colour: '#009b04' },
  relegation: { sign: 'Arena/img_arena_16.png', words: 'RANKMATCH_TX15', colour: '#ff2929' },
  stay: { sign: '', words: 'RANKMATCH_TX16', colour: '#414f64' },
} as const satisfies Record<Zone, object>;

class RMGroupInfoItemUi extends sceneItem('RankMatch/RMGroupInfoItem')<RankingRankInfo> {
  override dataChange(row: RankingRankInfo): void {
    const { sign, words, colour } = ZONES[zoneOf(row.rankNum, league().promotionConfig)];
    showPlace({ medal: this.imRankBg, place: this.lbIdx }, row.rankNum);
    this.lbIdx.color = this.lbStatus.color = colour;
    this.lbName.text = nameWithServer(row);
    this.lbScore.text = row.integeral;
    this.imStatus.skin = sign;
    this.lbStatus.text = T[words];
  }
}

/** The standings of the player's group. */
export class RMGroupInfoUi extends smallPanel('RankMatch/RMGroupInfo') {
  override addViewHandler(): void {
    // Three replies feed this window: the rows, the division with its promotion numbers, and the
    // group's number. They may come in any order.
    this.addMessage(MsgCMD.RANK_MATCH_GET_RANK_MSG, MsgCMD.RANK_MATCH_GET_MSG, MsgCMD.RANK_MATCH_GET_MY_MSG);
    league().getRank();
    // Paints what the service already holds, so the window isn't blank until the reply comes.
    this.recvMsg();
  }
  override recvMsg(): void {
    this.lbTitle.text = league().groupName;
    EuiUtil.setListData(this.lsInfo, RMGroupInfoItemUi, league().rankInfo);
  }
}
registerView('RMGroupInfoUi', RMGroupInfoUi);

/**
 * A band of several places, such as 4 to 6, gets words with both ends; for a single place, `from`
 * equals `to` and no words are set.
 */
const bandsOf = (division: number): RankBand[] =>
  Table.getAll('rankingRankConfig')
    .filter(({ type }) => type === division)
    .map(({ start: from, end: to, award }) => ({
      from,
      to,
      award,
      ...(from !== to && { words: fillIn(T.LEAGUE_BAND, [from, to]) }),
    }));

/** The awards for the places in each division at the end of the week. */
export class RankMatchAwardUi extends smallPanel('RankMatch/RankMatchAward') {
  override initData(): void {
    this.#select(league().selectType);
  }
  /**
   * Runs at the start and on each change of tab. The choice is kept in the service, so the window
   * opens on the same division next time.
   */
  #select(division: number): void {
    const divisions = Table.getAll('rankingPromotionConfig').map(({ type }) => type);
    league().selectType = division;
    showTabs(this.lsBtn, divisions, {
      open: division,
      words: (it) => league().getRankName(it),
      onChange: (it) => this.#select(it),
    });
    showRankAwards(this.lsRank, bandsOf(division));
  }
}
registerView('RankMatchAwardUi', RankMatchAwardUi);
