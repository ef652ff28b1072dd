/*
 * Fills the shared line-up board for a fight against an enemy. The enemy's side has two boxes over
 * the same field, one with shadows at slots 2, 8 and 6, the other for the real figures. The power
 * plate at the right and the hidden words for an unknown enemy also share one place, so code has
 * to switch both pairs together.
 */
import { FIELD, facingLook, getCoordinateNpc } from '../../../src/game/lineup/board/looks.ts';
import { box, label, person, picture } from '../../kit/index.ts';
import { lineupBoard, powerPlate } from '../../shared/lineupBoard.ts';

/**
 * These four figures are only the sample of x_npcBox, which is itself declared empty.
 */
const enemies = [2, 4, 6, 8].map((slot) => person(500 + slot, { ...getCoordinateNpc(slot), h: 138, mirrored: true }));
/** Stands for an enemy of whom the mode tells nothing. */
const shadow = (slot: number) =>
  picture(`Adventure/Challenge/img_enemy${slot}.png`, {
    kind: 'silhouette',
    ...getCoordinateNpc(slot),
    h: 150,
    anchor: [0.5, 0.955],
    mirrored: true,
    alpha: 0.7,
  });

/** The board on which the player's line-up faces an enemy. */
export default lineupBoard({
  look: facingLook,
  scenery: 'Adventure1/Ad_changeBg.jpg',
  folder: 'Adventure/Challenge',
  guide: { oneKey: 'guide010', save: 'guide003' },
  field: [
    box('x_unknown', [2, 8, 6].map(shadow), { x: 0, y: 0, ...FIELD, sample: false }),
    box('x_npcBox', [], { x: 0, y: 0, ...FIELD, sample: enemies }),
  ],
  powers: [
    powerPlate('x_power', 'x_fntRunTime', { x: 48 }),
    picture('Adventure/Challenge/img_vs.png', { kind: 'seal', word: '战', centerX: 0, y: 0, w: 46 }),
    powerPlate('x_power1', 'x_fntRunTime1', { x: 408 }),
    label('x_unknownLab', '敌阵未明', { style: 'name', align: 'center', x: 408, y: 10, w: 264, hidden: true }),
  ],
});
