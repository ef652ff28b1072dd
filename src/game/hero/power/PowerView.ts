import { digitalConversion } from '../../../core/numberFormats.ts';
import { register } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { Contents, ON_DARK } from '../../../ui/Contents.ts';
import { inTopBar } from '../../../ui/floating.ts';
import { stage } from '../../../ui/stage.ts';
import { sceneNode } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';

/** Milliseconds. */
const times = { appear: 120, count: 500, stay: 900, fade: 250 } as const;

/** A plate over the power in the top bar, on which the number runs from the old power to the new one. */
class PowerChange extends sceneNode('Hero/PowerView') {
  readonly from: number;
  /** The number that shows. */
  counted: number;

  constructor(from: number, to: number) {
    super();
    this.from = this.counted = from;
    this.mouseEnabled = false;
    this.alpha = 0;
    this.x_change.text = `${to > from ? '▲' : '▼'} ${digitalConversion(Math.abs(to - from), false, false, 2)}`;
    this.x_change.color = `#${Contents.getCostColor(to > from, ON_DARK)}`;
    this.pos(inTopBar.power.x, inTopBar.power.y);
    this.#draw();
    TweenManager.get<PowerChange>(this, { onChange: this.#draw, onChangeObj: this })
      .to({ alpha: 1 }, times.appear)
      .to({ counted: to }, times.count)
      .wait(times.stay)
      .to({ alpha: 0 }, times.fade)
      .call(() => this.destroy(), this);
  }
  #draw(): void {
    this.x_fntRunTime.rushFntHBox(this.x_power, digitalConversion(this.counted, true), FntCMD.POWER);
  }

  override destroy(withChildren?: boolean): void {
    TweenManager.removeByTarget(this);
    super.destroy(withChildren);
  }
}

/** Shows the player how his power has risen or fallen, or that of a single thing, such as his guild beast. */
export class PowerView {
  #power = 0;
  /** The plate of the player's power. */
  #plate: PowerChange | undefined;
  /** The plate of a thing. */
  #thing: PowerChange | undefined;

  /** Changes that follow each other closely add up on one plate. */
  refresh(power: number, isShow: boolean): void {
    const showing = this.#plate?.destroyed ? undefined : this.#plate;
    const from = showing?.from ?? this.#power;
    showing?.destroy();
    this.#power = power;
    this.#plate = isShow && power !== from ? this.#show(from, power) : undefined;
  }

  /** For a guild beast, a machine and the like, which know their last power. */
  guildDogzPowerRefresh(power: number, lastPower: number, isShow: boolean): void {
    if (isShow && power !== lastPower) this.#thing = this.#show(lastPower, power);
  }

  /** Takes the place of the change that still shows. */
  #show(from: number, to: number): PowerChange {
    for (const plate of [this.#plate, this.#thing]) if (!plate?.destroyed) plate?.destroy();
    return stage.addChild(new PowerChange(from, to));
  }
}
register('PowerView', PowerView);
