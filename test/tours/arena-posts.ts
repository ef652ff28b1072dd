/*
 * Goes from the podium shown at login to the posts, reads one post's holder, records and a battle
 * report, then fights for another post until the victory shows. The preparation sets showsPodium
 * on the player's post visits, without which the first check would have no podium to find.
 */
import { postVisits } from '../../standin/areas/arena/posts.ts';
import { tour } from '../browser/tour.ts';

/** From the podium at the login to the posts: an award, a holder's records, and a fight against guards. */
export default tour(
  { greeted: true, prepare: (player) => Object.assign(postVisits(player), { showsPodium: true }) },
  async (tourist) => {
    await tourist.sees('三界重臣');
    await tourist.picture('podium');
    await tourist.tap('x_goTo');
    await tourist.sees('占领长安获得官职');
    await tourist.picture('posts');
    await tourist.tap('x_recordBtn');
    await tourist.picture('star-awards');
    await tourist.tap('官职奖励');
    await tourist.picture('post-awards');
    await tourist.closePopUp();
    await tourist.tap('x_area');
    await tourist.sees('夺位进度');
    await tourist.picture('holder');
    await tourist.tap('记录');
    await tourist.sees('夺位成功');
    await tourist.picture('records');
    await tourist.tap('战报');
    await tourist.sees('挑战方');
    await tourist.picture('report');
    // The holder, his records and the report lie on one another, so three closings lead back to
    // the posts.
    for (let open = 3; open > 0; open--) await tourist.closePopUp();
    await tourist.tap('x_area', { nth: 6 });
    await tourist.sees('已完成');
    await tourist.picture('guards');
    await tourist.tap('挑战');
    // The next button has the same label as the one just tapped, so the post's pop-up must be gone
    // first.
    await tourist.seesNo('夺位进度');
    await tourist.tap('挑战');
    await tourist.tap('AutoFight');
    await tourist.hurriesUntil('战斗胜利');
    await tourist.picture('win');
  },
);
