/*
 * Starts from a player whose partner is cleared beforehand, so the wedding screen opens for a
 * single. The tour marries and divorces, which brings him back to the same wall, and then takes
 * the packet that the wedding left in the city.
 */
import { marriage } from '../../standin/areas/social/marriage.ts';
import { tour } from '../browser/tour.ts';

/** Publishes a notice, proposes to somebody else, takes a packet of the wedding, and parts again. */
export default tour(
  { has: '1:1:5000', prepare: (player) => Object.assign(marriage(player), { partnerId: 0 }) },
  async (tourist) => {
    await tourist.tap('x_marriage');
    await tourist.picture('single');
    await tourist.tap('征婚墙');
    await tourist.tap('发布征婚');
    await tourist.tap('x_tier2');
    await tourist.picture('notice');
    await tourist.tap('确定');
    await tourist.sees(/云游仙友/);
    await tourist.picture('wall');
    await tourist.tap('求婚', { nth: 2 });
    await tourist.picture('proposal');
    await tourist.tap('喜结连理');
    await tourist.sees('情缘副本');
    await tourist.picture('married');
    await tourist.tap('和离');
    await tourist.picture('divorce');
    await tourist.tap('确认和离');
    // The wall is back in place of the couple's page, which confirms the divorce.
    await tourist.sees('征婚墙');
    await tourist.back();
    await tourist.tap('redPack0');
    await tourist.picture('packet');
    await tourist.tap('领取');
    await tourist.sees('恭喜获得');
  },
);
