/*
 * Lists the players of a record list handed over as the panel's data, with place, head, name and
 * time. The places come from the order of that list, so whoever opens the panel must pass it
 * sorted. A tap on a row's button asks ZwSdRecordService for the playback of that player.
 */
import { getInstance, getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime } from '../../../core/timeFormats.ts';
import { showPlace } from '../../../game/common/rankRow.ts';
import type { FirstPassInfo } from '../../../schema/types.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { ZiWeiShenDianXiangQingListBaseItem } from '../../cells.ts';

/**
 * Pairs a record with its place, because a cell gets just its own data and the record holds no
 * rank.
 */
interface Ranked {
  rank: number;
  record: FirstPassInfo;
}

class ZiWeiShenDianXiangQingList extends ZiWeiShenDianXiangQingListBaseItem<Ranked> {
  override dataChange({ rank, record }: Ranked): void {
    const { fashion, sexId, frameId, name, addTime, userId } = record;
    showPlace({ medal: this.x_rankImg, place: this.x_rankLab }, rank);
    this.x_head.initHead(getInstance('LeadActorService').getHeadImage(fashion, sexId), frameId);
    this.x_name.text = name;
    this.x_time.text = alltime(addTime, false, 1);
    // The playback is found by the player's id, not by the rank.
    onTap(this.x_btn, () => getInstance2('ZwSdRecordService').firstPlayBack(userId));
  }
}

/** The first players who have cleared a floor or beaten a boss of the temple, the earliest first. */
export class ZiWeiShenDianXiangQing extends smallPanel('Game2/ZiWeiShenDian/ZiWeiShenDianXiangQing')<
  readonly FirstPassInfo[]
> {
  override initData(records: readonly FirstPassInfo[]): void {
    this.x_rankLab.text = T.PAIMING;
    this.x_timeLab.text = T.DACHENGSHIJIAN;
    // Places start at 1: the record at index 0 gets rank 1.
    this.x_list.setData(
      records.map((record, i) => ({ rank: i + 1, record })),
      ZiWeiShenDianXiangQingList,
    );
  }
}
registerView('ZiWeiShenDianXiangQing', ZiWeiShenDianXiangQing);
