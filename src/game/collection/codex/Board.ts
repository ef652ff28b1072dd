/*
 * Draws a scrolling board of cards from a small stock of cells. show lays out all groups, replaces
 * the headers, sizes the ground and fills the visible part; scrolling and resizing only fill
 * again. Cells are matched to cards by object identity, and layOut makes new card objects, so each
 * show binds the cards in sight afresh.
 */
import { Node } from '../../../engine/Node.ts';
import type { ScrollPanel } from '../../../engine/ScrollPanel.ts';
import { Contents } from '../../../ui/Contents.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { CARD, type Card, type Group, layOut, type PlacedCard } from './boardPlaces.ts';

class HeroItem extends sceneItem('Atlas/HeroItem')<Card> {
  override dataChange(card: Card): void {
    // An empty lack means that the player has the card. The same test decides the grey picture and
    // the mask.
    Object.assign(this.x_icon, { skin: card.picture, gray: card.lack !== '' });
    this.x_race.skin = Contents.getHeroRace(card.hero.race);
    this.x_class.skin = Contents.getHeroClasses(card.hero.classes);
    this.x_name.text = card.name;
    this.x_note.text = card.note;
    this.x_mask.visible = card.lack !== '';
    this.x_state.text = card.lack;
    this.x_red.visible = card.isRed;
    // A cell serves many cards in turn, so the tap is set at each binding along with the rest.
    onTap(this.x_icon, card.open);
  }
}

class AtlasHeader extends sceneItem('Atlas/AtlasHeader')<Group> {
  override dataChange({ quality, cards }: Group): void {
    this.x_quality.skin = `Atlas/Atlas_img${quality}.png`;
    // Owned out of all: 12 cards of which 5 are lacking give "7/12".
    this.x_count.text = `${cards.filter(({ lack }) => !lack).length}/${cards.length}`;
  }
}

/** Cards in groups under headers. Only the cards in sight exist, and they are used again while it scrolls. */
export class Board {
  readonly #panel: ScrollPanel;
  /** Holds headers and cards, and is as high as the whole board, whichever cards exist. */
  readonly #ground = new Node();
  /**
   * Grows to the most cells that were needed at once; idle ones are hidden, not destroyed.
   */
  readonly #cells: HeroItem[] = [];
  #headers: AtlasHeader[] = [];
  #cards: readonly PlacedCard[] = [];

  constructor(panel: ScrollPanel) {
    this.#panel = panel;
    panel.content.addChild(this.#ground);
    panel.vScrollBar.on('change', this.#fill, this);
    panel.on('resize', this.#fill, this);
  }

  /** Where the first card with a red dot stands. */
  get firstRedY(): number | undefined {
    // Cards are kept from top to bottom, so the first match is the highest. Undefined when no card
    // has a dot.
    return this.#cards.find(({ isRed }) => isRed)?.y;
  }

  show(groups: readonly Group[]): void {
    const { headers, cards, height } = layOut(groups);
    for (const header of this.#headers) header.destroy();
    this.#headers = [];
    for (const { group, y } of headers) {
      const header = this.#ground.addChild(new AtlasHeader());
      header.pos(0, y).bindData(group);
      this.#headers.push(header);
    }
    this.#ground.size(this.#panel.width, height);
    this.#cards = cards;
    this.#fill();
  }

  #fill(): void {
    const top = this.#panel.vScrollBar.value;
    // With top 300 and a panel 800 high, cards with y from 85 to 1100 count as in sight.
    const inSight = this.#cards.filter(({ y }) => y + CARD.height >= top && y <= top + this.#panel.height);
    const spare = this.#cells.filter(({ data }) => !inSight.some((card) => card === data));
    // Worked out before the loop, since binding changes the data that is compared here.
    const missing = inSight.filter((card) => !this.#cells.some(({ data }) => data === card));
    for (const card of missing) (spare.pop() ?? this.#addCell()).pos(card.x, card.y).bindData(card);
    // Cells taken by pop have left spare, and new ones were never in it, so just the unused cells
    // are hidden.
    for (const cell of this.#cells) cell.visible = !spare.includes(cell);
  }
  #addCell(): HeroItem {
    const cell = this.#ground.addChild(new HeroItem());
    this.#cells.push(cell);
    return cell;
  }
}
