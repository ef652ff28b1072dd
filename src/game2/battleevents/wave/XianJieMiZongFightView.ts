import { TxtContents as T } from '../../../core/texts.ts';
import { offerExit } from '../../../game/common/fightExit.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { sceneNode } from '../../../ui/views/scenes.ts';
import { newWaves, waves } from './waves.ts';

/** The overlay on a run's battle, with the number of the wave and the button that leaves the run. */
export class XianJieMiZongFightView extends sceneNode('Game2/XianJieMiZong/XianJieMiZongFightView') {
  constructor(wave: number) {
    super();
    this.mouseThrough = true;
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0 });
    const { allMaxNum } = waves().stateOf(waves().runs.activityId) ?? newWaves;
    this.x_wave.text = fillIn(T.XJMZ_WAVE, [wave]);
    this.x_best.text = fillIn(T.XJMZ_BEST, [allMaxNum]);
    offerExit(this.x_exitBtn, { text: T.XJMZ_LEAVE, leave: () => waves().runs.exitFight() });
  }
}
