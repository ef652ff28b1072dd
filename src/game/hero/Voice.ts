import { getInstance } from '../../core/registry.ts';
import { Sound } from '../../ui/Sound.ts';
import type { SkinRow } from './HeroConfig.ts';

/** The voices of the heroes on a screen, of which only one speaks at a time. */
export class Voice {
  #playing = '';

  /** Plays a hero's line. A skin that he wears has its own, which is played instead. */
  play(line: string, skin: SkinRow | null = null): void {
    this.stop();
    this.#playing = getInstance('HeroService').playHeroVoice(line, skin, () => {});
  }
  stop(): void {
    if (this.#playing) Sound.stopHeroVoice(this.#playing);
    this.#playing = '';
  }
}
