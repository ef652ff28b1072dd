/*
 * Draws one entry of the cultivation menu from its place name alone, and leads there when tapped.
 * NavatBottomUi fills the list whenever the menu opens.
 */
import { TxtContents as T } from '../../../core/texts.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { goTo, isPlaceOpen, isWaitingAt } from '../places.ts';
import type { cultivation } from './redDots.ts';

type Entry = (typeof cultivation)[number];

/**
 * `satisfies` stops compilation if an entry of `cultivation` has no name here.
 */
const names = {
  mounts: 'CULTIVATE_MOUNTS',
  talismans: 'CULTIVATE_TALISMANS',
  relics: 'CULTIVATE_RELICS',
  children: 'CULTIVATE_CHILDREN',
  warSouls: 'CULTIVATE_SOULS',
  machines: 'CULTIVATE_MACHINES',
  totems: 'CULTIVATE_TOTEMS',
  codex: 'CULTIVATE_CODEX',
} as const satisfies Record<Entry, string>;

/** One way to grow stronger, in the menu over the bottom bar. */
export class CultivateItem extends sceneItem('NavigationBar/CultivateItem')<Entry> {
  override dataChange(place: Entry): void {
    this.x_icon.skin = `NavigationBar/cultivate_${place}.png`;
    this.x_icon.gray = !isPlaceOpen(place);
    this.x_name.text = T[names[place]];
    this.x_red.visible = isWaitingAt(place);
  }
  /**
   * A grey entry takes taps too and leaves the answer to `goTo`.
   */
  override touchTapHandler(): void {
    goTo(this.data);
  }
}
