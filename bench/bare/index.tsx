// What the same framework needs for next to nothing: a text, and behind it a list that is fetched apart from it.
import { registerRootComponent } from 'expo';
import { type ComponentType, useState } from 'react';
import { Text } from 'react-native';

const Page = () => {
  const [Rows, setRows] = useState<ComponentType>();
  const open = async () => {
    const list = await import('./Rows');
    setRows(() => list.Rows);
  };
  return Rows ? (
    <Rows />
  ) : (
    <Text role="button" onPress={open}>
      Ready
    </Text>
  );
};

registerRootComponent(Page);
