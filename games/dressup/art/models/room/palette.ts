/** Colours of the room and of everything that is never painted. */
export const LOOK = {
  wall: ['#f0e4ff', '#bda8ff'],
  rose: '#ff86ad',
  deepRose: '#e2557f',
  cream: '#ffefe2',
  gold: '#f6c04e',
  floor: ['#ffeae2', '#ffd3d3'],
};
