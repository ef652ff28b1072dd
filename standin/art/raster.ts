/** From an SVG drawing to a PNG file. Runs in the worker threads. */
import { Resvg } from '@resvg/resvg-js';
import { fontFiles } from './fonts.ts';

/** Fonts cost ten times as much as an icon, so only pictures with text load them. */
function fontsFor(svg: string): { loadSystemFonts: boolean; fontFiles?: string[] } {
  return svg.includes('<text') ? { loadSystemFonts: false, fontFiles: fontFiles() } : { loadSystemFonts: false };
}

export function rasterise(svg: string, scale: number): Buffer {
  const picture = new Resvg(svg, { fitTo: { mode: 'zoom', value: scale }, font: fontsFor(svg) });
  return picture.render().asPng();
}
