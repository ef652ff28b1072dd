/*
 * Lays out the popup about another player: head, name and standing at the top, then the heroes in
 * his line-up and his talismans, with buttons below to block or befriend him.
 */
import { button, group, headIcon, image, inset, label, list, on, picture, popup, text } from '../../kit/index.ts';
import { heading, powerPlate } from '../../shared/arenaScreen.ts';

/**
 * The captions and x_info are two blocks of three lines with the same leading, so a value meets
 * its caption by line number alone. Keep the order and set a line even for a missing value, as
 * '暂无' does. x_info ends at 208 + 170 = 378, just before the power plate at 382.
 */
export default popup(
  { title: '玩家信息', w: 704, foot: [button('x_delBtn', 'red', '拉黑'), button('x_addBtn', 'blue', '加为好友')] },
  [
    group(
      [
        headIcon('x_head', { x: 8, y: 0, w: 116 }),
        on(picture('Arena/vipTag.png', { kind: 'goldTag', x: 20, y: 112, w: 92, h: 30 }), [
          label('x_vip', 'VIP 15', { size: 18, bold: true, color: '#7e4819', stroke: 0, align: 'center', top: 5 }),
        ]),
        label('x_name', '一剑霜寒十四州', { style: 'name', x: 144, y: 8 }),
        text('等级：\n段位：\n公会：', { style: 'caption', leading: 10, x: 144, y: 52 }),
        label('x_info', '88\n暂无\n四海同心盟', { style: 'strong', leading: 10, x: 208, y: 52, w: 170 }),
        image('x_titleImg', '', { x: 415, y: 8, w: 184, h: 46 }),
        powerPlate({ x: 382, y: 76 }),
      ],
      { h: 148 },
    ),
    heading('战斗阵容'),
    inset(list('x_heroList', { cell: 'HeroDmbl/HeroIconIteam', rows: 1, h: 104, empty: '尚未布阵' }), { pad: 4 }),
    heading('法宝技能配置'),
    inset(list('x_talisList', { cell: 'Arena/ArenaTalisItem', rows: 1, h: 106, empty: '未佩戴法宝' }), { pad: 4 }),
  ],
);
