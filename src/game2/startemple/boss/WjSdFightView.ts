import { getInstance2 } from '../../../core/registry.ts';
import { sceneNode } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';

/** The level of the boss, shown over the fight. Taps go through to the battle. */
export class WjSdFightView extends sceneNode('Game2/ZiWeiShenDian/WjSdFightView') {
  constructor() {
    super();
    this.mouseThrough = true;
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0 });
    const { bossLv } = getInstance2('WjSdBossService');
    this.x_fntRunTime.rushFntHBox(this.x_levelBox, String(bossLv), FntCMD.CHAPTER, 'middle', 'left');
  }
}
