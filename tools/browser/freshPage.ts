// Before each file of tests: some leave texts behind, and the next file in the same browser would find them.
localStorage.clear();
