import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { family } from '../../engine/family.ts';
import type { FightMark, FightSeries } from '../../game/common/FightSeries.ts';
import { sceneNode } from '../../ui/views/scenes.ts';

export const SERIES_SEALS: Record<FightMark, string> = {
  pending: 'WangZuoWar/wz_22.png',
  won: 'WangZuoWar/wz_1.png',
  lost: 'WangZuoWar/wz_2.png',
};
const STEP = 80;

/** The strip with the results of a series of fights, for `overlay` of its fight type. Taps go through to the battle. */
export class WangZuoFightView extends sceneNode('Game2/WangZuoWar/WangZuoFightView') {
  readonly #series: FightSeries;

  constructor(series: FightSeries) {
    super();
    this.#series = series;
    this.mouseEnabled = false;
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0 });
    Message.add(MsgCMD.WANGZUO_FIGHT_REFRESH, this);
    this.recvMsg();
  }

  recvMsg(): void {
    const { marks } = this.#series;
    // Centred anew, because a new width alone would leave the plate's left edge where it was.
    Object.assign(this.x_plate, { width: marks.length * STEP, centerX: 0 });
    for (const [i, seal] of family(this, 'x_win').entries()) {
      const mark = marks[i];
      seal.visible = mark !== undefined;
      seal.centerX = (i - (marks.length - 1) / 2) * STEP;
      if (mark) seal.skin = SERIES_SEALS[mark];
    }
  }

  override destroy(withChildren = true): void {
    Message.forget(this);
    super.destroy(withChildren);
  }
}
