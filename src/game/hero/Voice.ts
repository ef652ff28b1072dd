import { getInstance } from '../../core/registry.ts';
import { Sound } from '../../ui/Sound.ts';
import type { SkinRow } from './HeroConfig.ts';

/** What a screen lets its heroes say, one at a time. */
export class Voice {
  #playing = '';

  /** A skin has a line of its own. */
  play(line: string, skin: SkinRow | null = null): void {
    this.stop();
    this.#playing = getInstance('HeroService').playHeroVoice(line, skin, () => {});
  }
  stop(): void {
    if (this.#playing) Sound.stopHeroVoice(this.#playing);
    this.#playing = '';
  }
}
