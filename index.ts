import "expo-router/entry"
