import { Image } from '../engine/Image.ts';
import type { Node } from '../engine/Node.ts';
import { timer } from '../engine/timer.ts';
import { stage } from '../ui/stage.ts';

/** Centres a ground and makes it large enough for the whole window, including the parts beside the stage. */
export function coverScreen(ground: Node): void {
  const width = stage.width + 2 * Math.max(0, stage.x / stage.scaleX);
  const height = stage.height + 2 * Math.max(0, stage.y / stage.scaleY);
  ground.scale = Math.max(1, width / ground.width, height / ground.height);
  Object.assign(ground, { centerX: 0, centerY: 0 });
}

/** Places a cloud or crane for a moment, in ms. Only the time counts, so nothing jumps when another screen opens. */
type Course = (it: Image, ms: number) => void;

const cloud = (y: number, scale: number, alpha: number, lasts: number, ahead: number): [string, Course] => [
  `MainCityNew/cloud${ahead % 3}.png`,
  (it, ms) => {
    Object.assign(it, { y, scale, alpha });
    it.x = ((ms / lasts + ahead * 0.29) % 1) * 2300 - 360;
  },
];
/** One of several cranes, which fly past the moon and come again after a while. */
const crane = (behind: number): [string, Course] => [
  'MainCityNew/crane.png',
  (it, ms) => {
    const part = (((ms + 9000) % 38_000) - behind * 900) / 21_000;
    it.visible = part > 0 && part < 1;
    it.scale = 0.5 - behind * 0.06;
    it.pos(480 + part * 1000, 470 + behind * 26 - Math.sin(part * 3) * 130 + Math.sin(ms / 800 + behind) * 6);
  },
];

const living = [
  cloud(150, 0.9, 0.5, 210_000, 1),
  cloud(300, 1.2, 0.65, 160_000, 2),
  cloud(560, 1.5, 0.7, 120_000, 3),
  crane(0),
  crane(1),
  crane(2),
];

/** Lets clouds drift and cranes fly over the landscape, once it is there. */
export function bringToLife(ground: Image): void {
  const begin = () => {
    const moving = living.map(([skin, course]) => {
      const it = Object.assign(new Image(), { skin, mouseEnabled: false });
      return [ground.addChild(it), course] as const;
    });
    timer.everyFrames(1, ground, () => {
      for (const [it, course] of moving) course(it, timer.now);
    });
  };
  if (ground.isLoaded) begin();
  else ground.once('loaded', begin);
  ground.on('leave', () => timer.clearAll(ground));
}
