/*
 * A small dark plate with a countdown, made to be added as a child of an entrance icon. It asks
 * the given function for the end time at each tick, so the clock follows when the soonest end
 * changes. The timer lives until the plate is destroyed.
 */
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { Image } from '../../../engine/Image.ts';
import { Label } from '../../../engine/Label.ts';
import { entranceTime } from './giftEntries.ts';

const SIZE = { width: 96, height: 20 } as const;
const MIDDLE = { x: 42, y: 91 } as const;

/** The time that is left, under the icon that leads to the limited gifts. */
export class EntranceClock extends Image {
  constructor(endTime: () => number) {
    super();
    Object.assign(this, SIZE, { skin: 'PublicSource/darkPlate.png', sizeGrid: '9,14,9,14', mouseEnabled: false });
    // Turns the middle into the top left corner: 42 - 48 = -6 and 91 - 10 = 81.
    this.pos(MIDDLE.x - SIZE.width / 2, MIDDLE.y - SIZE.height / 2);
    const look = {
      color: '#8ee88f',
      fontSize: 16,
      stroke: 2,
      strokeColor: '#0f2336',
      bold: true,
      align: 'center',
      valign: 'middle',
      mouseEnabled: false,
    };
    const label = this.addChild(Object.assign(new Label(), SIZE, look));
    const ticking = {
      upDate(): void {
        label.text = entranceTime(Math.max(0, endTime() - TimeUtil.now()));
      },
    };
    // Fills the label at once instead of leaving it empty until the first tick.
    ticking.upDate();
    TimeUtil.addTimer(ticking);
    // Without this the timer would keep writing to a label that is gone.
    this.on('destroyed', () => TimeUtil.removeTimer(ticking));
  }
}
