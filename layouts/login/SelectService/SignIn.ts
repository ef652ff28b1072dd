import { view } from '../../kit/index.ts';
import { healthNotice, logo, scenery, wayOn } from '../../shared/entrance.ts';

/** Before the player has signed in with the channel. */
export default view([scenery('bgImg'), logo(''), wayOn('btn', '登录游戏'), healthNotice('')]);
