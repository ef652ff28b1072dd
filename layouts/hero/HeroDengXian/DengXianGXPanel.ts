/*
 * Celebrates an ascension in a popup: a lettered title with two variants, the hero on a stand
 * before turning rays, and a line of words.
 */
import { box, group, label, person, picture, popup } from '../../kit/index.ts';
import { pictureTitle } from '../../shared/heroStage.ts';

/**
 * Pairs a title picture with the word that it shows, so both variants are described alike.
 */
const titled = (word: string) => ({ kind: 'lettering', word }) as const;

/** A hero has ascended. */
export default popup({ paper: 'x_paper' }, [
  pictureTitle('HeroDengXian/ascended1.png', {
    ...titled('晋升半仙'),
    also: { 'HeroDengXian/ascended2.png': titled('登仙成功') },
  }),
  group(
    [
      picture('HeroDengXian/ascendedGround.jpg', { kind: 'prospect', x: 0, y: 0, w: 488, h: 440 }),
      box('x_wingBox', [picture('PublicSource/rays.png', { x: 0, y: 0, w: 420 })], { x: 244, y: 220, anchor: 0.5 }),
      picture('Hero/heroStand.png', { kind: 'heroStand', centerX: 0, y: 356, w: 320 }),
      box('x_heroBx', [], { x: 244, y: 392, w: 1, h: 1, scale: 0.48, sample: person(24, { x: 0, y: 0, h: 800 }) }),
    ],
    { w: 488, h: 440 },
  ),
  label('x_words', '降龙尊者脱胎换骨，已成半仙之体', { style: 'heading', align: 'center', h: 32 }),
]);
