/*
 * Takes a player from the sign-in page into the city, through a dropped connection, and on to
 * another server, in three windows. The three steps share one page and rely on each other's end:
 * the second needs the city that the first reaches, and the third leaves that server for good.
 */
import { type Tourist, tour } from '../browser/tour.ts';

/**
 * The tall window is a phone's: 360 × 780 at a factor of 3 makes 1080 × 2340 pixels on the screen.
 */
const windows = {
  design: { width: 720, height: 1280 },
  tall: { width: 360, height: 780, deviceScaleFactor: 3 },
  wide: { width: 1600, height: 900 },
};

async function signIn(tourist: Tourist): Promise<void> {
  await tourist.tap('登录游戏');
  await tourist.sees('进入游戏');
  await tourist.picture('server-choice');
  await tourist.tap('duiGouBg');
  await tourist.tap('进入游戏');
  await tourist.arrives();
  await tourist.sees('封将台');
  await tourist.picture('city');
}

async function loseConnection(tourist: Tourist): Promise<void> {
  tourist.standin.misbehave('drop now');
  await tourist.sees('连接中断');
  await tourist.picture('lost-connection');
  await tourist.tap('重新连接');
  await tourist.seesNo('连接中断');
  await tourist.tap('x_packBtn');
  await tourist.sees('材料');
  await tourist.picture('window');
  await tourist.back();
}

/** Goes to the newest server, where the player is new and is greeted. */
async function changeServer(tourist: Tourist): Promise<void> {
  await tourist.tap('x_head');
  await tourist.tap('切换区服');
  await tourist.tap('九霄天阙');
  await tourist.tap('碧落花朝');
  await tourist.tap('进入');
  await tourist.sees('踏上仙途');
  await tourist.picture('introduction');
  await tourist.tap('踏上仙途');
}

export default tour({ windows, isFromOutside: true }, async (tourist) => {
  await signIn(tourist);
  await loseConnection(tourist);
  await changeServer(tourist);
});
