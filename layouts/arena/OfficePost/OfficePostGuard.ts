/*
 * Shows one post in detail: who holds it, the heroes who defend it, the bonuses it gives, the
 * steps towards taking it and the tries left. The defenders reuse the hero icon cell of another
 * screen, so its size of 104 sets the height of that list.
 */
import { group, hbox, headIcon, image, inset, label, list, type Part, popup, text } from '../../kit/index.ts';
import { buyButton, heading, powerPlate, roundSign } from '../../shared/arenaScreen.ts';
import { postTitle } from '../../shared/postSeat.ts';

/**
 * One number ties the parts of a bonus together: place 1 gives x_bonus1, x_bonusIcon1,
 * x_bonusName1 and x_bonusValue1. Code that fills them relies on this pattern.
 */
const bonus = (place: number, sign: string, words: string, x: number): Part =>
  hbox(
    `x_bonus${place}`,
    [
      image(`x_bonusIcon${place}`, `PublicImage/attIcon/img_icon_${sign}.png`, { w: 30 }),
      label(`x_bonusName${place}`, words, { size: 22, tone: 'caption' }),
      label(`x_bonusValue${place}`, '21%', { style: 'good', size: 22 }),
    ],
    { x, y: 0, gap: 8 },
  );

export default popup({ title: '官职详情', w: 704, h: 1010 }, [
  group(
    [
      headIcon('x_headIcon', { x: 0, y: 0, w: 96, touch: true }),
      image('x_leaderTitle', 'OfficePost/postTitleSample.png', { ...postTitle, x: 104, y: 6 }),
      label('x_name', 'S1.一剑霜寒十四州', { style: 'strong', align: 'center', x: 99, y: 58, w: 180 }),
      powerPlate({ x: 292, y: 24 }),
      roundSign('x_recordBtn', '记录', 'tied-scroll:paper', { x: 556, y: 8 }),
    ],
    { h: 96 },
  ),
  heading('防守阵容'),
  inset(list('x_list1', { cell: 'HeroDmbl/HeroIconIteam', rows: 1, h: 104 }), { pad: 4 }),
  heading('官职加成属性'),
  group([bonus(1, 'hp', '生命加成:', 70), bonus(2, 'atk', '攻击加成:', 360)], { h: 30 }),
  heading('夺位进度'),
  inset(list('x_list2', { cell: 'OfficePost/OfficePostGuardItem', gap: 4 }), { pad: 8 }),
  hbox('', [text('挑战次数:', 'caption'), label('x_tries', '15/5', 'good'), buyButton({})], { centerX: 0, gap: 8 }),
]);
