/*
 * Goes through the tabs of the summon screen by number, drawing on some and reading gifts, odds,
 * prizes or records on others. One helper opens a tab and the other carries a draw to its end, so
 * a draw is a tap followed by take. A result left open would stand before the next tab, hence take
 * closes it with x_okBtn.
 */
import { tour } from '../browser/tour.ts';

/** Visits all tabs of the summon screen, draws on four, once for ingots, buys a gift pack, reads odds and records. */
export default tour({ has: '1602:5:0#1698:5:100' }, async (tourist) => {
  // Hurries the drawing along until the award shows, lets it settle for 700 milliseconds, and
  // confirms it. Without a name no picture is taken, as after the draw for ingots.
  const take = async (picture?: string) => {
    await tourist.hurriesUntil('恭喜获得');
    await tourist.waits(700);
    if (picture) await tourist.picture(picture);
    await tourist.tap('x_okBtn');
  };
  // The button serves as proof that the right tab is open and is not tapped here: visit(1, '炼制一次',
  // 'talismans') leaves the drawing to the caller.
  const visit = async (tab: number, button: string, picture: string) => {
    await tourist.tap('x_tabBtn', { nth: tab });
    await tourist.sees(button);
    await tourist.picture(picture);
  };

  await tourist.goTo('summons');
  await tourist.tap('x_right');
  await tourist.waits(400);
  await tourist.picture('mounts');
  await tourist.tap('坐骑预览');
  await tourist.picture('mount');
  await tourist.closePopUp();
  await tourist.tap('礼包');
  await tourist.sees('坐骑召唤礼包');
  await tourist.picture('gifts');
  await tourist.tap('30元');
  await tourist.gain('x_okBtn');
  await tourist.closePopUp();
  await tourist.tap('召唤十次');
  await take('result');

  await visit(1, '炼制一次', 'talismans');
  await tourist.tap('炼制一次');
  await take('single');
  await tourist.tap('x_ruleBtn');
  await tourist.sees('概率公示');
  await tourist.picture('odds');
  await tourist.closePopUp();
  await visit(2, '召唤一次', 'relics');

  await visit(3, '招募十次', 'children');
  await tourist.tap('招募十次');
  // This draw asks before it spends ingots, so 确定 comes between the tap and take.
  await tourist.picture('for-ingots');
  await tourist.tap('确定');
  await take();

  await visit(4, '开启十次', 'war-souls');
  await tourist.tap('开启十次');
  await take();
  await tourist.tap('x_recordBtn');
  await tourist.sees('获得了');
  await tourist.picture('records');
  await tourist.closePopUp();

  await visit(5, '研究一次', 'machines');
  await tourist.tap('x_prizesBtn');
  await tourist.picture('prizes');
  await tourist.closePopUp();
  await tourist.tap('x_recordBtn');
  await tourist.picture('machine-records');
  await tourist.closePopUp();
  // The pattern allows any white space, or none, between the word and the count.
  await tourist.sees(/累计\s*36次/);
  await tourist.tap('x_awardBtn', { nth: 1 });
  await tourist.sees('恭喜获得');
});
