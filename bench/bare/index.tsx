// What the same framework needs for next to nothing: a text, and behind it a list of 2,000 rows.
import { registerRootComponent } from 'expo';
import { useState } from 'react';
import { FlatList, Pressable, Text } from 'react-native';

const rows = Array.from({ length: 2000 }, (_, index) => `Row ${index + 1}`);
const height = 64;

const Rows = () => (
  <FlatList
    data={rows}
    renderItem={({ item }) => <Text style={{ height }}>{item}</Text>}
    getItemLayout={(_, index) => ({ length: height, offset: height * index, index })}
    style={{ height: 800 }}
  />
);

const Page = () => {
  const [isOpen, setIsOpen] = useState(false);
  if (isOpen) return <Rows />;
  return (
    <Pressable role="button" onPress={() => setIsOpen(true)}>
      <Text>Ready</Text>
    </Pressable>
  );
};

registerRootComponent(Page);
