/*
 * Visits the shrine's pages one after the other through their buttons. Heroes, equipment,
 * artifacts and relics are only selected and pictured, and the souls' returns are closed again
 * without a confirmation. Only the hall at the end is changed.
 */
import { tour } from '../browser/tour.ts';

/** A rebirth, the decomposing of war souls, and a hero for the god-of-war hall. */
export default tour({}, async (tourist) => {
  await tourist.goTo('shrine');
  // Counted from 0, so this is the eighth icon.
  await tourist.tap('x_icon', { nth: 7 });
  await tourist.picture('heroes');
  await tourist.tap('x_equipBtn');
  await tourist.tap('x_icon');
  await tourist.picture('equipment');

  await tourist.tap('x_artifactBtn');
  await tourist.tap('x_relicsBtn');
  await tourist.tap('x_quality4');
  await tourist.picture('relics-by-quality');
  await tourist.closePopUp();

  await tourist.tap('x_zhanHunBtn');
  await tourist.tap('分解');
  await tourist.tap('快速选中');
  await tourist.tap('取消');
  await tourist.picture('souls');
  await tourist.tap('x_fenJieBtn');
  await tourist.picture('by-quality');
  await tourist.closePopUp();
  await tourist.tap('x_btn2');
  await tourist.picture('returns');
  await tourist.closePopUp();

  await tourist.tap('x_godOfWarBtn');
  await tourist.sees('1/3');
  await tourist.picture('hall');
  await tourist.tap('x_heroIcon');
  await tourist.picture('hall-removal');
  // The removal is closed without being confirmed, so the first place stays filled. That's why the
  // count can go from 1/3 to 2/3 when the second place gets its hero.
  await tourist.closePopUp();
  await tourist.tap('x_heroIcon', { nth: 1 });
  await tourist.tap('x_icon');
  await tourist.picture('hall-choice');
  await tourist.tap('放入');
  await tourist.sees('2/3');
});
