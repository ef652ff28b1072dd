import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { itemType } from './itemType.ts';

const words = T as unknown as Readonly<Record<string, string | undefined>>;

/** What kind of thing something is, in a word or two for the player. */
export function kindWord(id: number, type: number): string {
  const category = type === itemType.prop ? getInstance('PropsConfig').getPropsConfigByProp_id(id)?.type : undefined;
  return words[`PROP_KIND${category}`] ?? words[`ITEM_KIND${type}`] ?? T.ITEM_KIND5;
}
