import { tour } from '../browser/tour.ts';

/** Looks at a new hero, at what his ascension brings, and at how he fights. */
export default tour({}, async (tourist) => {
  await tourist.tap('entrance11');
  await tourist.tap('tab271');
  await tourist.picture('new-hero');
  await tourist.tap('半仙祝福');
  await tourist.picture('new-hero-skills');
  await tourist.closePopUp();
  await tourist.tap('试玩');
  await tourist.sees('AutoFight');
  await tourist.picture('new-hero-fight');
});
