/*
 * Two panels of awards, linked by the first place of a range. The first lists the ranges for the
 * player's own post; a tap on a row opens the second with that row's `min`, and it lists what each
 * post gets for the same range. Both take their rows from `GuildYanWuService`, which filters one
 * table in two ways.
 */
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { showRankAward } from '../../../game/common/rankRow.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import type { RankAward } from './GuildYanWuService.ts';

const tournament = () => getInstance2('GuildYanWuService');

class GuildYanWuRankAwardList extends sceneItem('Game2/GuildYanWu/GuildYanWuRankAwardList')<RankAward> {
  override dataChange({ min, max, award }: RankAward): void {
    showRankAward(this.band, { from: min, to: max, award });
    // The handler is set with the row's data, so it carries the `min` of the range now shown.
    onTap(this.x_myCengLab, () => getInstance('ViewControl').addSmallPanel(makeView('GuildYanWuXiangXiAward', min)));
  }
}

/** The awards that the player would get for each place of his guild. */
export class GuildYanWuRankAward extends smallPanel('Game2/GuildYanWu/GuildYanWuRankAward') {
  override initData(): void {
    EuiUtil.setListData(this.x_list, GuildYanWuRankAwardList, tournament().getRankAwardArr());
  }
}
registerView('GuildYanWuRankAward', GuildYanWuRankAward);

/**
 * Keyed by the `type` of an award row. Other types, such as 3 for plain members, have no entry and
 * get the general label.
 */
const posts: Readonly<Record<number, string>> = { 1: T.ZHANGMEN, 2: T.FUZHANGMEN };

class GuildYanWuXiangXiAwardList extends sceneItem('Game2/GuildYanWu/GuildYanWuXiangXiAwardList')<RankAward> {
  override dataChange({ type, award }: RankAward): void {
    this.x_lab.text = posts[type] ?? T.QITACHENGYUAN;
    this.myList.show(award);
  }
}

/** The awards of each post in the guild for one range of places. Its data is the range's first place. */
export class GuildYanWuXiangXiAward extends smallPanel('Game2/GuildYanWu/GuildYanWuXiangXiAward')<number> {
  override initData(min: number): void {
    // `min` is compared for equality, not looked up within a range: for places 5 to 8, 5 finds the
    // rows and 6 finds none.
    EuiUtil.setListData(this.x_list, GuildYanWuXiangXiAwardList, tournament().getXiangXiAwardArr(min));
  }
}
registerView('GuildYanWuXiangXiAward', GuildYanWuXiangXiAward);
