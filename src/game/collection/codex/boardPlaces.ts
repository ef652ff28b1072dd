/** Where the headers and cards of the codex stand. */

export interface Card {
  id: number;
  name: string;
  /** The words below the name. */
  note: string;
  picture: string;
  hero: { race: number; classes: number };
  /** Says that the player doesn't have it; empty when he does. */
  lack: string;
  isRed: boolean;
  open(): void;
}
export interface Group {
  quality: number;
  cards: readonly Card[];
}
export interface PlacedCard extends Card {
  x: number;
  y: number;
}

export const CARD = { height: 215, stepX: 157, stepY: 223, columns: 4 } as const;
export const HEADER_HEIGHT = 56;

interface Places {
  headers: { group: Group; y: number }[];
  cards: PlacedCard[];
  height: number;
}

/** A group without cards leaves no gap. */
export function layOut(groups: readonly Group[]): Places {
  const places: Places = { headers: [], cards: [], height: 0 };
  for (const group of groups.filter(({ cards }) => cards.length > 0)) {
    const top = places.height + HEADER_HEIGHT;
    places.headers.push({ group, y: places.height });
    for (const [i, card] of group.cards.entries()) {
      places.cards.push({
        ...card,
        x: (i % CARD.columns) * CARD.stepX,
        y: top + Math.floor(i / CARD.columns) * CARD.stepY,
      });
    }
    places.height = top + Math.ceil(group.cards.length / CARD.columns) * CARD.stepY;
  }
  return places;
}
