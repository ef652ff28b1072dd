/** What other players say, and what the game tells of them, while somebody plays. */
import { atLogin, crowd, type Player } from '../../area.ts';

const PAUSE = 7000;

const talk = [
  ['青萝', '今晚公会战八点集合'],
  ['墨染', '通天塔六十层，求带'],
  ['小满', '刚来的，求个好友'],
  ['听雨', '奇货坊又上新了'],
  ['云鹤', '秘境开出神兵啦'],
  ['阿九', '谁有多的火系碎片'],
] as const;
const notices = [
  '青萝在通天塔登上第八十层',
  '听雨夺得今日擂台榜首',
  '云鹤在封将台召得红将',
  '墨染与小满结为仙侣',
] as const;

const turn = <T>(from: readonly T[], i: number): T => from[i % from.length]!;
function line(player: Player, i: number) {
  const [name, text] = turn(talk, i);
  return {
    model: { userId: crowd.find((other) => other.name === name)?.userId ?? 0, name, text, time: String(player.now) },
  };
}

/** Goes on until the player has left. */
function keepTalking(player: Player): void {
  let i = 0;
  const timer = setInterval(() => {
    i++;
    if (player.connections.size === 0) clearInterval(timer);
    else if (i % 2) player.push(1000320, line(player, i));
    else player.push(200201, { notice: { noticeMsg: turn(notices, i / 2) } });
  }, PAUSE);
  timer.unref();
}

atLogin(1000320, (player) => {
  keepTalking(player);
  return line(player, 0);
});
