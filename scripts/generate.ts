// Writes the typed documents of the .graphql files, and removes those whose source is gone.
import { existsSync, globSync, rmSync } from 'node:fs';
import { must } from './run.ts';

await must('graphql-codegen', ['--config', 'codegen.ts'], { quiet: true });
for (const file of globSync('src/**/*.generated.ts')) {
  if (!existsSync(file.replace('.generated.ts', '.graphql'))) rmSync(file);
}
