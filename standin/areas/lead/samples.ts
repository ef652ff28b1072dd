/** A few things of this area, so that awards can show them. */
import type { Pictures, Rows } from '../../area.ts';

/**
 * The first title and the first fashion are the plain ones; the later ones carry higher bonuses,
 * and fashion 1 has none at all. The spread of an object literal inside a fashion gives the same
 * result as writing its properties directly; it merely sets the bonuses apart from the pictures.
 * imageAtk and imageSkill hold two names joined by '#', the man's before the girl's, so their
 * order must be kept.
 */
export const rows: Rows = {
  leadingTitleConfig: [
    { id: 1, name: '云阙散人', icon: 'LeadTitle/title1.png', leadingAtk: 60, leadingHp: 800 },
    { id: 2, name: '九天揽月', icon: 'LeadTitle/title2.png', leadingAtk: 260, leadingHp: 3600, talismanDamage: 4 },
  ],
  leadingActorFashionConfig: [
    {
      id: 1,
      name: '布衣',
      manCircleIcon: 'man_herocircle_1.png',
      girlCircleIcon: 'girl_herocircle_1.png',
      manIcon: 'man1.png',
      girlIcon: 'girl1.png',
      manAction: 'manAction_1.sk',
      girlAction: 'girlAction_1.sk',
      imageAtk: 'man_atk_1#girl_atk_1',
      imageSkill: 'man_skill_1#girl_skill_1',
    },
    {
      id: 2,
      name: '云锦华裳',
      manCircleIcon: 'man_herocircle_2.png',
      girlCircleIcon: 'girl_herocircle_2.png',
      manIcon: 'man2.png',
      girlIcon: 'girl2.png',
      manAction: 'manAction_2.sk',
      girlAction: 'girlAction_2.sk',
      imageAtk: 'man_atk_2#girl_atk_2',
      imageSkill: 'man_skill_2#girl_skill_2',
      ...{ hp: 1200, atk: 160, talismanDamage: 2 },
    },
    {
      id: 3,
      name: '玄冥战甲',
      manCircleIcon: 'man_herocircle_3.png',
      girlCircleIcon: 'girl_herocircle_3.png',
      manIcon: 'man3.png',
      girlIcon: 'girl3.png',
      manAction: 'manAction_3.sk',
      girlAction: 'girlAction_3.sk',
      imageAtk: 'man_atk_3#girl_atk_3',
      imageSkill: 'man_skill_3#girl_skill_3',
      ...{ hp: 3600, atk: 420, sp: 12, talismanDamage: 5 },
    },
  ],
};

/**
 * The keys repeat the icon paths of the two titles, and the words repeat their names. A title that
 * is renamed or given another icon has to be changed in both places.
 */
export const pictures: Pictures = {
  'LeadTitle/title1.png': { kind: 'lettering', word: '云阙散人', width: 200, height: 50 },
  'LeadTitle/title2.png': { kind: 'lettering', word: '九天揽月', width: 200, height: 50 },
};
