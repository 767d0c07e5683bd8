/*
 * Renders up to 400 matching pictures into one labelled contact sheet, a PNG 1600 wide. The first
 * argument is the pattern, the second the output path. Sizes decide the cell, the cell decides the
 * columns, and those decide the height.
 */
import { writeFileSync } from 'node:fs';
import { createCanvas } from '@napi-rs/canvas';
import { Gallery } from './gallery';

/** Draws all pictures whose keys fit a pattern side by side: `npx tsx sandbox/art/sheet.ts 'ui_json'`. */
const pattern = new RegExp(process.argv[2] ?? 'ui_json');
const file = process.argv[3] ?? '.cache/art.png';
const frames = (await Gallery.open()).matching(pattern).slice(0, 400);
const sizes = frames.map(({ w, h }) => Math.max(w, h)).sort((a, b) => a - b);
/**
 * The cell follows the size at 70 percent of the sorted list, so a few huge pictures don't inflate
 * it. With 10 pictures that is the eighth smallest, held between 90 and 320.
 */
const cell = Math.min(320, Math.max(90, sizes[Math.floor(sizes.length * 0.7)] ?? 90));
const columns = Math.floor(1600 / (cell + 12));
const canvas = createCanvas(1600, Math.ceil(frames.length / columns) * (cell + 28) + 10);
const g = canvas.getContext('2d');
g.fillStyle = '#a8946f';
g.fillRect(0, 0, canvas.width, canvas.height);
frames.forEach((frame, i) => {
  const scale = Math.min(1.4, cell / frame.w, cell / frame.h);
  const [x, y] = [(i % columns) * (cell + 12) + 8, Math.floor(i / columns) * (cell + 28) + 8];
  g.save();
  g.translate(x, y);
  g.scale(scale, scale);
  // Clipping stops a picture that paints past its frame from spilling over its neighbours.
  g.beginPath();
  g.rect(0, 0, frame.w, frame.h);
  g.clip();
  frame.draw(g);
  g.restore();
  g.fillStyle = '#1a100a';
  g.font = '10px sans-serif';
  g.fillText(frame.name.replace('_json.', ' '), x, y + cell + 11, cell + 8);
});
writeFileSync(file, canvas.toBuffer('image/png'));
console.log(`${frames.length} pictures in ${file}`);
