import { register, registerView } from '../../core/registry.ts';
import { BaseControl } from '../../ui/BaseControl.ts';
import { sceneView } from '../../ui/views/scenes.ts';
import { type BoardData, BoardPlace } from './board/BoardPlace.ts';
import { wideLook } from './board/looks.ts';
import { mainLineup } from './modes/owned.ts';

/** The wide board: for the main line-up, defences, and attacks on other players. */
export class HeroDmblUi extends sceneView('HeroDmbl/HeroDmbl')<BoardData | undefined> {
  readonly #place = new BoardPlace(this, wideLook);

  override init(data: BoardData | undefined): void {
    this.#place.open(data ?? mainLineup);
  }
  override removeViewHandler(): void {
    this.#place.close();
  }
}
registerView('HeroDmblUi', HeroDmblUi);

/** Opened without a mode, it edits the main line-up. */
export class HeroDmblControl extends BaseControl<HeroDmblUi> {
  constructor() {
    super('HeroDmblUi');
  }
}
register('HeroDmblControl', HeroDmblControl);
