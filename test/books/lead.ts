/*
 * Reports the lead character's talismans, realm, wardrobe and tree, sorting the lists whose order
 * carries no meaning.
 */
import { getInstance } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  mainTalismans: () => getInstance('LeadActorService').getCostSync(),
  realm() {
    const { realmLv, realmTask, drawIdArr } = getInstance('LeadRealmService');
    // Sorts a copy of the tasks, and by text because there is no comparator: 10 comes before 9.
    return { lv: realmLv, tasks: [...realmTask].sort(), awards: drawIdArr };
  },
  wardrobe() {
    const lead = getInstance('LeadActorService');
    // The array sorted here is the new one from map, so the rows passed in keep their order.
    const ids = (rows: readonly { id: number }[]) => rows.map(({ id }) => id).sort((a, b) => a - b);
    return {
      fashions: ids(getInstance('LeadFashionConfig').getArr()).filter((id) => getInstance('FashionService').isHave(id)),
      titles: ids(getInstance('LeadingTitleService').getActiveRows()),
      worn: [lead.fashionId, lead.title_id],
    };
  },
  // A role counts when it is active or has readEnd set; either is enough.
  tree: () =>
    Object.fromEntries(
      getInstance('LeadingRoleService')
        .roleInfoArr.filter(({ isActive, readEnd }) => isActive || readEnd)
        .map(({ id, nowLv }) => [id, nowLv]),
    ),
};
