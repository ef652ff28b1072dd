/*
 * Pins down which kind and size drawingFor gives for a path, first from the path alone and then
 * with a hint that adds to it.
 */
import { expect, test } from 'vitest';
import { drawingFor, type PictureHint } from './choose.ts';

/**
 * Folds kind and size into one string, so a failing row shows both at once; name, folder and the
 * other details of the drawing are not compared.
 */
const shown = (path: string, hint?: PictureHint): string => {
  const { kind, width, height } = drawingFor(path, hint);
  return `${kind} ${width}x${height}`;
};

test.each([
  ['PublicImage/btn_pubilc_smYellow.png', 'yellowButton 127x46'],
  ['PublicImage/btn_public_grey', 'greyButton 158x54'],
  ['PublicSource/img_small_panel_bg.png', 'popupFrame 200x200'],
  ['PublicImage/img_rank_2.png', 'medal 76x66'],
  ['PublicImage/img_rank_4.png', 'rankRibbon 76x44'],
  ['PublicImage/Img_public_tabBtn2.png', 'closedTab 127x46'],
  ['PublicImage/img_click_cost.png', 'closeStrip 427x33'],
  ['image/HeroHead/hero12_5_6.png', 'heroHead 94x94'],
  ['image/HeroHead/man_herocircle_1.png', 'roundHead 94x94'],
  ['image/HeroCard/herocard1.png', 'heroCard 196x277'],
  ['image/PropIcon/props17.png', 'item 94x94'],
  ['image/PropIcon/smallIcon1_2.png', 'currency 36x36'],
  ['image/FightBg/map1.jpg', 'battleGround 720x1280'],
  ['HtmlRes/logoImg_BTMEROL.jpg', 'prospect 1920x1440'],
  ['MainCityNew/img_grey_city5.png', 'greyBuilding 260x270'],
  ['Fight/fnt/1_5.png', 'digit 38x50'],
  ['Tower/towerImg.png', 'pageTitle 200x50'],
  ['Some/unknown.png', 'thing 94x94'],
  ['Some/unknown.jpg', 'panelGround 720x1280'],
])('%s is a %s', (path, expected) => expect(shown(path)).toBe(expected));

// 690 is at least twice 150 and 150 is below 600, so the unknown .jpg becomes a poster and not a
// panelGround. The digit keeps its shape: 40 high instead of 50 gives 30 wide instead of 38.
test('a layout tells what a name leaves open', () => {
  expect(shown('Some/x3.png', { kind: 'rowGround', height: 150 })).toBe('rowGround 636x150');
  expect(shown('Some/banner.jpg', { width: 690, height: 150 })).toBe('poster 690x150');
  expect(shown('PublicImage/fnt/0_5.png', { height: 40 })).toBe('digit 30x40');
});
