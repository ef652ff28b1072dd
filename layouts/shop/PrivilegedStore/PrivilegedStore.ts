/*
 * A poster above a list of privilege packs, one to a row.
 */
import { activityPanel, flatList } from '../../kit/index.ts';

export default activityPanel({ poster: 'PrivilegedStore/Poster1.jpg', window: ['特权', '元宝'] }, [
  flatList('x_list', { cell: 'PrivilegedStore/PrivilegedStoreList', gap: 3 }),
]);
