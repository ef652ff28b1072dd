/*
 * Presents a child's details: a portrait block on top, then attributes and the talent card, with
 * tabs for the first and the top level.
 */
import { box, button, group, image, label, listGround, popup, tabs } from '../../kit/index.ts';
import { attributeChanges } from '../../shared/attributeChange.ts';
import { starRow } from '../../shared/gallery.ts';
import { skillCard } from '../../shared/growthPages.ts';

/**
 * The empty x_box stands at x 145, the middle of the stand that runs from 30 to 260, and scales
 * its content to 0.3.
 */
const portrait = group([
  listGround({ x: 0, y: 0, w: 600, h: 290 }),
  image('', 'Hero/heroStand.png', { kind: 'heroStand', x: 30, y: 222, w: 230 }),
  box('x_box', [], { x: 145, y: 250, w: 1, h: 1, scale: 0.3 }),
  label('x_name', '善财龙女 100级', { style: 'name', x: 310, y: 84 }),
  starRow('x_stars', 32, { x: 310, y: 126 }),
  label('x_power', '战力:128600', { style: 'heading', x: 310, y: 176 }),
]);

export default popup(
  { title: '子女详情', w: 640, tabs: tabs('x_tab', ['初始', '满级']), foot: [button('x_btn1', 'blue', '获取途径')] },
  [portrait, attributeChanges('x_attList', 2), skillCard('talent', { w: 600 })],
);
