import type { Player } from '../Player.ts';

/** In the design, this far lie the first and the third tab apart, and the first thing below the first tab. */
const TABS = 260;
const FIRST_THING = 88;

/** Opens a gift, sees what was in it, and looks through the tabs. */
export default async (player: Player): Promise<void> => {
  await player.tap('x_packBtn');
  const materials = await player.sees('材料');
  const props = await player.sees('道具');
  await player.picture('bag');
  await player.tapAt(props.x, props.y + (FIRST_THING * (materials.x - props.x)) / TABS);
  await player.sees('新手福袋');
  await player.picture('prop');
  await player.tap('使用');
  await player.sees('最小');
  await player.picture('use');
  await player.tap('最小');
  await player.tap('确定');
  await player.sees('恭喜获得');
  await player.picture('gained');
  await player.tap('点击空白处关闭');
  await player.tap('英雄碎片');
  await player.sees('还没有英雄碎片');
  await player.tap('panelReturn1');
  await player.sees('封将台');
};
