/*
 * Builds the hero memory entrance: a poster with an offer text and countdown, then two large
 * buttons, one for the past chapters and one for the dream. Both come from half, which turns a
 * plain record of part names, texts and pictures into one button with its plates and red dot.
 */
import type { PlaceInView } from '../../../standin/art/index.ts';
import { activityPanel, darkPlate, dot, iconButton, label, on, type Part, picture, text } from '../../kit/index.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/**
 * Part names and their texts come in pairs: name with words, status with says. Part names must
 * differ between the two halves.
 */
interface Half {
  button: string;
  name: string;
  /**
   * A line break after each character but the last sets it upright. Four characters take 4 * 36 +
   * 3 * 12 = 180 of the plate's 236.
   */
  words: string;
  red: string;
  status: string;
  says: string;
  ground: string;
  place: PlaceInView;
  /**
   * Comes first among the button's children, before the plates and the dot.
   */
  inFront: Part;
}

/** The way into one half of hero memory. Its name stands upright, as on a scroll. */
const half = ({ button, name, words, red, status, says, ground, place, inFront }: Half): Part =>
  on(iconButton(button, ground, { kind: 'view', sign: place, w: 690, h: 320 }), [
    inFront,
    on(darkPlate({ x: 34, y: 30, w: 76, h: 236 }), [
      label(name, words, { style: 'title', size: 36, leading: 12, align: 'center', centerX: 0, centerY: 0, w: 60 }),
    ]),
    on(darkPlate({ x: 128, y: 222, w: 260, h: 44 }), [
      label(status, says, { style: 'strong', align: 'center', centerX: 0, centerY: 0, w: 240 }),
    ]),
    dot(red, { right: 4, top: 4 }),
  ]);

const offer = [
  text('重温往日英雄的故事，\n再入梦境历劫夺宝', { style: 'title', size: 24, x: 26, y: 24 }),
  timeLeft('x_time2', { caption: 'x_time1', x: 26, y: 124 }),
];

export default activityPanel({ poster: { as: 'x_bg', path: 'HeroMemory/memoryPoster.jpg' }, offer, window: ['回忆'] }, [
  half({
    button: 'x_PastShadowBtn',
    name: 'x_name1',
    words: '往\n日\n之\n影',
    red: 'x_red1',
    status: 'x_status1',
    says: '已通关 12/15 关',
    ground: 'HeroMemory/pastGate11.jpg',
    place: 'plums',
    inFront: picture('HeroMemory/pastHero7.png', { kind: 'silhouette', x: 440, y: 20, h: 290 }),
  }),
  half({
    button: 'x_dreamRobBtn',
    name: 'x_name2',
    words: '梦\n境\n历\n劫',
    red: 'x_red2',
    status: 'x_status2',
    says: '剩余挑战 3 次',
    ground: 'HeroMemory/dreamGate4.jpg',
    place: 'cavern',
    inFront: picture('HeroMemory/dreamGate.png', { kind: 'building', sign: '7', x: 400, y: 50, h: 240 }),
  }),
]);
