import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import type { MapStringInfo } from '../../../schema/types.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { ZiWeiShenDianDayBoxListBaseItem } from '../../cells.ts';
import { floorTitle, gradePicture } from '../temples.ts';

/** The rounds that a fight shows if the server doesn't tell them: as many as it can have. */
const ALL_ROUNDS = 15;

/** A chest's `key` is the floor, and its `value` "rounds,grade,award". */
function readChest({ key, value }: MapStringInfo) {
  const [rounds = '', grade = '', award = ''] = value.split(',');
  return {
    score: Number.parseInt(grade, 10) || 0,
    name: floorTitle(Number(key)),
    fightBout: Number.parseInt(rounds, 10) || ALL_ROUNDS,
    award,
  };
}

class ZiWeiShenDianDayBoxList extends ZiWeiShenDianDayBoxListBaseItem<MapStringInfo> {
  override dataChange(entry: MapStringInfo): void {
    const result = readChest(entry);
    this.x_quality.visible = result.score > 0;
    if (result.score) this.x_quality.skin = gradePicture(result.score);
    onTap(this.x_img, () =>
      getInstance('ViewControl').addSmallPanel(
        makeView('ZiWeiShenDianWin', result, FightCMD.ZIWEISEHNDIAN, false, true),
      ),
    );
  }
}

/** The chests that the player has won on the floors today. */
export class ZiWeiShenDianDayBox extends smallPanel('Game2/ZiWeiShenDian/ZiWeiShenDianDayBox') {
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ZWSD_BOXMSG);
    this.addMessage(MsgCMD.ZWSD_MSG);
    getInstance2('ShenDianCopyService').getBoxMsg();
  }
  override recvMsg(...[cmd, boxes]: Received): void {
    if (cmd === MsgCMD.ZWSD_BOXMSG) this.x_list.setData(boxes, ZiWeiShenDianDayBoxList);
    else getInstance2('ShenDianCopyService').getBoxMsg();
  }
}
registerView('ZiWeiShenDianDayBox', ZiWeiShenDianDayBox);
