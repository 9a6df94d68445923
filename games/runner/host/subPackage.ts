// Hosts that load a game's folder `res` apart run this once it is there.
console.log('subResLoad');
