// A fixed piece of work. The benchmarks run it to learn how fast the machine is.
const rows = Array.from({ length: 20_000 }, (_, n) => ({ id: (n * 7919) % 20_011, name: `row ${n}` }));
for (let round = 0; round < 10; round++) JSON.parse(JSON.stringify(rows)).sort((a, b) => a.id - b.id);
