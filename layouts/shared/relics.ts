/** What the scenes of relics and exclusive artifacts have in common. */
import {
  awaited,
  box,
  darkPlate,
  digits,
  group,
  image,
  label,
  type Part,
  type Place,
  piece,
  richText,
  type Spot,
  scroll,
  text,
} from '../kit/index.ts';

const SAMPLE_ICON = 'image/PropIcon/props42.png';

/** A relic or a material with its level and count: `showMaterial(this.tile, …)`. */
export function materialTile(place: Place = {}): Part {
  const node = piece('tile');
  const number = (role: string, sample: string, y: number): Part => {
    const it = digits('', '', sample, { x: 6, y, w: 82, pack: 'end' });
    return node(`${role}Box`, () => ({ ...it, parts: it.parts.map((writer) => node(role, () => writer)) }));
  };
  const icon = node('icon', (as) => image(as, SAMPLE_ICON, { x: 0, y: 0, w: 94, touch: true }));
  return box('', [icon, number('level', '12', 6), number('count', '20', 69)], { w: 94, h: 94, ...place });
}

/** An exclusive artifact's picture in its glow, with its name below: `showArtifact(this.now, …)`. */
export function artifactTile(field: string, place: Place = {}): Part {
  const node = piece(field);
  const parts = [
    node('icon', (as) => image(as, SAMPLE_ICON, { centerX: 0, y: 0, w: 94 })),
    node('glow', (as) => box(as, [], { centerX: 0, y: 0, w: 94, h: 94 })),
    node('name', (as) =>
      awaited(label(as, '沧海明月珠+10', { style: 'heading', tone: 'quality5', align: 'center', y: 104 })),
    ),
  ];
  return node('box', (as) => box(as, parts, { w: 190, h: 128, ...place }));
}

/** The artifact before and after a step. */
export const artifactStep = (as: string, place: Place = {}): Part =>
  box(
    as,
    [
      artifactTile('before', { x: 50, y: 0 }),
      image('', 'PublicSource/changeArrow.png', { kind: 'arrow', centerX: 0, y: 28, h: 40 }),
      artifactTile('after', { right: 50, y: 0 }),
    ],
    { w: 568, h: 128, ...place },
  );

/** Where an exclusive artifact's skeleton stands; a tap makes it move. */
export const showcase = (spot: Spot = {}): Part =>
  group(
    [
      label('x_showTitle', '专属神器展示', { style: 'heading', align: 'center', y: 0, w: 170 }),
      box('x_showBox', [box('x_mcBox', [], { x: 85, y: 140, w: 1, h: 1, scale: 0.85 })], {
        x: 0,
        y: 28,
        w: 170,
        h: 144,
        touch: true,
      }),
    ],
    { w: 170, h: 172, ...spot },
  );

/** The effects of an exclusive artifact, in their light colours. `above` stands between heading and text. */
export function effectPlate(heading: string, h: number, above?: Part): Part {
  const top = 48 + (above ? above.h + 10 : 0);
  const words = richText('x_effects', '[强化+3]生命提高5%', { color: '#a3a3a3', wraps: true, leading: 6, w: 528 });
  return group(
    [
      darkPlate(),
      { ...text(heading, { style: 'heading', tone: 'title', left: 20, top: 14 }), as: 'x_effectTitle' },
      ...(above ? [above] : []),
      scroll('x_effectPanel', [words], { x: 20, y: top, w: 528, h: h - top - 12 }),
    ],
    { w: 568, h, ground: 'azure' },
  );
}
