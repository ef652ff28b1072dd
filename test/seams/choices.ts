import { getInstance, type Instances } from '../../src/core/registry.ts';

/** What the player has chosen to look at: the page that is loaded anew is to show the same. */
const CHOICES = [
  'HeroService.selectId',
  'AtlasService.heroId',
  'DengXianService.selectId',
  'HeroService.selectClass',
  'ShrineService.type',
  'ShrineService.selectId',
  'ShrineService.beRebornId',
  'TalismanService.sel_id',
  'TalismanService.isView',
  'ZiNvService.selection.sel_id',
  'ZiNvService.selection.isView',
  'WjSdBossService.wjsdIndex',
  'ZhengBaService.selTab',
  'HuangChengZbService.selectBtn',
  'TeamZBsaiChengService.page',
  'HuanYuXingPanService.hyxpIndex',
];
/** These are chosen with a method of their service. */
const CHOOSERS: Readonly<Record<string, string>> = {
  'HuangChengZbService.selectBtn': 'selectCity',
  'TeamZBsaiChengService.page': 'select',
  'HuanYuXingPanService.hyxpIndex': 'chooseMap',
};

function ownerOf(choice: string): { owner: object; key: string } {
  const [service, ...path] = choice.split('.');
  const key = path.pop() ?? '';
  const owner = path.reduce<object>((it, name) => Reflect.get(it, name), getInstance(service as keyof Instances));
  return { owner, key };
}

/** Returns what chooses the same again. */
export function keepChoices(): () => void {
  const kept = CHOICES.map((choice) => {
    const { owner, key } = ownerOf(choice);
    return { choice, value: Reflect.get(owner, key) as unknown };
  });
  return () => {
    for (const { choice, value } of kept) {
      const { owner, key } = ownerOf(choice);
      const chooser = CHOOSERS[choice];
      if (Reflect.get(owner, key) === value) continue;
      if (chooser) (Reflect.get(owner, chooser) as (value: unknown) => void).call(owner, value);
      else Reflect.set(owner, key, value);
    }
  };
}
