import { Graphics, Text } from 'pixi.js';
import { onNodeEnd } from '../script/life.ts';

// PixiJS remembers for a while what it has drawn and measured: shapes, and texts with their styles. These know
// their nodes, and a node knows its whole screen, which would be kept as well.
onNodeEnd((node) => {
  if (node instanceof Text) node.style.removeAllListeners();
  if (node instanceof Graphics) node.context.unload();
});
