/*
 * Lays out the popup for choosing a relic, with words for an empty list.
 */
import { inset, list, popup } from '../../kit/index.ts';

export default popup({ title: '选择圣物', w: 704, h: 860 }, [
  inset(list('x_list', { cell: 'Artifact/ArtifactChangeItem', gap: 4, empty: '还没有圣物，可通过召唤获得' }), {
    pad: 4,
  }),
]);
