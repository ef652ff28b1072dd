import { registerView } from '../../../core/registry.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { showHeroHead } from '../../common/heroHead.ts';
import { RankBoard } from '../../common/RankBoard.ts';
import { showRank } from '../../common/rankRow.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import type { TrialBoard, TrialPlace } from './TrialBoard.ts';

/** A hero's head with his level. */
class LianYuHeroList extends sceneItem('Equip/EquipHeroList')<HeroInfo> {
  override dataChange(hero: HeroInfo): void {
    showHeroHead(this, hero);
    this.x_select.visible = this.x_red.visible = false;
  }
}

/** A player's row in the ranking, or with `isTeam` the row below it, with his heroes. */
type Line = TrialPlace & { isTeam?: boolean };

/** The one or two rows of a player, for `rowsOf` of a `RankBoard`. */
export const linesOf = (place: TrialPlace): Line[] =>
  place.heroes.length ? [place, { ...place, isTeam: true }] : [place];

/** Also the row in the rankings of the camp trial and the treasure dungeon. */
export class LianYuInfernalRankItem extends sceneItem('LianYuTrial/LianYuInfernalRankItem')<Line> {
  override dataChange(line: Line): void {
    const { isTeam = false, heroes } = line;
    this.x_place.visible = !isTeam;
    this.x_team.visible = isTeam;
    if (isTeam) EuiUtil.setListData(this.x_list, LianYuHeroList, heroes);
    else showRank(this.rank, line);
  }
}

/** A trial's ranking. */
export class LianYuInfernalRank extends smallPanel('LianYuTrial/LianYuInfernalRank')<TrialBoard> {
  readonly #board = new RankBoard<Line>(this, {
    loadPage: (page) => this.data.getRankMsg(page),
    cell: LianYuInfernalRankItem,
    rowsOf: linesOf,
  });

  override initData({ options }: TrialBoard): void {
    this.board.scoreHead.text = options.scoreHead;
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(this.data.options.event);
    this.data.getRankMsg();
  }
  override recvMsg(): void {
    this.#board.show(this.data.getRankList(), this.data.getMyrankInfo(), this.data.nextPage);
  }
}
registerView('LianYuInfernalRank', LianYuInfernalRank);
