import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { registerView } from '../../../core/registry.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { showFigure } from './figure.ts';
import { type Pose, Posing } from './Posing.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    ATLAS_STORY_COST: Pose;
  }
}

export interface Viewed {
  /** The path of a large skeleton. */
  figure: string;
  canZoom: boolean;
  pose?: Pose;
}

const BARE = { isPlay: false, isBackImg: false, isMask: false };

/** Shows a hero or a skin over the whole screen, with nothing around it. */
export class AtlasStorySamll extends smallPanel('Atlas/AtlasStory', BARE)<Viewed> {
  readonly #posing = new Posing(this);

  override initData({ figure, canZoom, pose }: Viewed): void {
    this.x_box.visible = false;
    this.x_atlasScaleBox.visible = canZoom;
    this.x_atlasScaleyincang.skin = 'HeroSkin/img_skin_7_0.png';
    onTap(this.x_atlasScaleyincang, () => this.cost());
    showFigure(this.x_figure, this.x_jianYing, figure);
    if (pose) this.#posing.pose = pose;
  }
  override removeViewHandler(): void {
    Message.send(MsgCMD.ATLAS_STORY_COST, this.#posing.pose);
  }

  /** Unlike other pop-ups, it is as tall as the screen. */
  override refreshSize(): void {
    super.refreshSize();
    if (!this.stage) return;
    this.y = this.pivotY;
    this.height = this.stage.height / this.scaleY;
  }
}
registerView('AtlasStorySamll', AtlasStorySamll);
