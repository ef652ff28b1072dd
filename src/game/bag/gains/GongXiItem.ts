import { FrameAnimation } from '../../../engine/FrameAnimation.ts';
import { timer } from '../../../engine/timer.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import type { PropParsingTools } from '../items/PropParsingTools.ts';

/** Ms between one thing and the next. */
const STEP = 100;
/** Things further back are there at once: they are below the edge anyway. */
const ANIMATED = 12;

/** A thing that was gained. It appears in its turn, with a flash. */
export class GongXiItem extends sceneItem('PublicIcon/GongXiIconNameList') {
  #wasShown = false;

  override dataChange(record: PropParsingTools | undefined): void {
    if (!record) return;
    this.x_propRT.initProp(record, { isNamed: true });
    this.x_grand.visible = record.isGrand;
    if (this.#wasShown) return;
    this.#wasShown = true;
    if (record.index >= ANIMATED) return;
    this.x_thing.visible = false;
    timer.once(STEP * record.index, this, this.#appear);
  }

  #appear(): void {
    this.x_thing.visible = true;
    const flash = this.addChild(new FrameAnimation('PublicSource/wpjlg.json'));
    flash.mouseEnabled = false;
    flash.on('complete', () => flash.destroy());
    flash.play(0, false);
  }
}
