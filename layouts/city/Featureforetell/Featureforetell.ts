/*
 * Puts up a popup with one inset, scrolling list of FeatureforetellItem cells.
 */
import { inset, list, popup } from '../../kit/index.ts';

export default popup({ title: '功能预告', w: 640, h: 900, strip: 'smallPanelBack' }, [
  inset(list('x_list', { cell: 'Featureforetell/FeatureforetellItem', gap: 8 }), { pad: 12 }),
]);
