/*
 * Supplies the figure viewer with sample data: hero 102, with zoom.
 */
import type { Samples } from '../../../ui/views/samples.ts';
import { HeroConfig } from '../../hero/HeroConfig.ts';

export const samples: Samples = {
  AtlasStorySamll: () => ({ figure: HeroConfig.getByHeroId(102)!.imageAction, canZoom: true }),
};
